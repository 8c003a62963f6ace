import { t } from '@/services/translation';
import { routeMap } from './routeMap';

const titles = new Map(
  Object.values(routeMap)
    .flat()
    .map(({ name, title, pageTitle }) => [name as string, pageTitle ?? title]),
);

/**
 * What a browser's tab says of the screen in front. It stays in the browser's history, which others may read: so it is
 * the screen's own name, and not the title that names a relative or a practitioner.
 */
export function pageTitle(route?: string): string {
  const title = route && titles.get(route);
  return title ? `${t(title)} – Kelvo` : 'Kelvo';
}
