/*
 * Puts a title with the card's name above a scrolling list with one row for each profile of the
 * account. The rows make the changes themselves, so nothing is kept here.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { useProfiles } from '@/hooks/useProfiles';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import { hcdGetName } from '../names';
import { PatientFavoriteItem } from './PatientFavoriteItem';

/** Who in the account follows a practitioner or centre. */
export function PatientFavoritesList({ card }: { card: CardHcd }) {
  // The rows are keyed by position, so a row's own state, such as a running change, stays with the
  // position if the order of the profiles changes.
  const profiles = useProfiles();
  return (
    <>
      <Text pageTitle numberOfLines={1} style={styles.title}>
        {t('followedBy', { fullTitle: hcdGetName(card) ?? '' })}
      </Text>
      <ScrollView contentContainerStyle={styles.list}>
        {profiles.map((profile, index) => (
          <PatientFavoriteItem key={index} profile={profile} card={card} />
        ))}
      </ScrollView>
    </>
  );
}

/**
 * The title may not shrink, so when space is short the list gives way and scrolls.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 0, paddingHorizontal: 16, marginBottom: 16 },
  list: { gap: 15, paddingHorizontal: 12, paddingBottom: 20 },
});
