import { colors } from '@/theme/colors';

/** The white rounded rows of the documents' sheets. */
export const sheetCard = {
  paddingHorizontal: 12,
  paddingVertical: 8,
  borderRadius: 10,
  backgroundColor: colors.trueWhite,
  boxShadow: '0 1px 4px rgba(0, 0, 0, 0.18)',
} as const;
