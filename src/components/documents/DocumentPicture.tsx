import { createElement } from 'react';
import type { SvgProps } from '@/platform/drawing';
import { documentCategoryPicture } from './categories';

/** The drawing that stands for a document's category, over the whole of its box. */
export const DocumentPicture = ({ category, ...props }: SvgProps & { category?: string }) =>
  createElement(documentCategoryPicture(category), {
    width: '100%',
    height: '100%',
    preserveAspectRatio: 'xMidYMid slice',
    ...props,
  });
