import { StyleSheet, View } from 'react-native';
import { CheckBox } from '@/components/atoms/CheckBox';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import type { CardHcd } from '@/models/CardHcd';
import { stringifyDate } from '@/services/dates';
import { append } from '@/services/strings';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';
import { sheetCard } from './sheetCard';

interface PractitionerRowProps {
  card: CardHcd;
  /** When the document was shared, perhaps unknown; undefined while this practitioner doesn't have it. */
  sharedAt?: string;
  isChosen: boolean;
  onPress: () => void;
}

export function PractitionerRow({ card, sharedAt, isChosen, onPress }: PractitionerRowProps) {
  const { firstName, lastName, speciality } = card.professional;
  const name = append(firstName, lastName);
  const isShared = sharedAt !== undefined;
  const sharingDay = stringifyDate(sharedAt, { format: 'DD MMM YYYY' }).replaceAll(' ', '\u00a0');
  const shared = `Partagé le ${sharingDay}`;
  return (
    <TouchableOpacity
      testID="DocumentPractitionerFlatList/Item"
      accessibilityRole="checkbox"
      accessibilityLabel={[name, speciality?.name, isShared && shared].filter(Boolean).join(', ')}
      aria-checked={isShared || isChosen}
      disabled={isShared}
      onPress={onPress}
      style={[sheetCard, styles.row]}
    >
      <AvatarProPat
        source={card.publicInformation?.mainPicture?.s3Id}
        type={card.type}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {speciality?.name ? (
          <Text numberOfLines={1} style={styles.speciality}>
            {speciality.name}
          </Text>
        ) : null}
      </View>
      {isShared ? (
        <Text style={styles.shared}>{shared}</Text>
      ) : (
        <CheckBox disabled selected={isChosen} size={20} color={colors.primary} />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: TOUCH_TARGET },
  picture: { width: 40, height: 40, borderRadius: 20 },
  texts: { flex: 1 },
  name: { fontFamily: fonts.semiBold, fontSize: 16, color: colors.txtDarkGrey },
  speciality: { fontSize: 14, color: colors.txtDarkGrey },
  shared: { maxWidth: 90, fontSize: 12, textAlign: 'right', color: colors.txtDarkGrey },
});
