import { StyleSheet } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import type { CardHcd } from '@/models/CardHcd';
import { colors } from '@/theme/colors';

/** A speciality or expertise. */
export interface SearchObject {
  id?: string;
  name?: string;
}

/** Why the search found a card. */
export function CardHcdExpertiseTag({ item, searchObject }: { item: CardHcd; searchObject?: SearchObject }) {
  const isSearched = Boolean(searchObject?.id || searchObject?.name);
  const text = searchObject && isSearched ? item.getCardExpertiseTag(searchObject) : null;
  return text ? (
    <Typography numberOfLines={1} fontSize={11} style={styles.tag}>
      {text}
    </Typography>
  ) : null;
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingVertical: 1,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.lightSemiGrey,
  },
});
