import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { CardHcd } from '@/models/CardHcd';
import type { SpecialityRecord } from '@/models/records';
import { t, type TextKey } from '@/services/translation';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

/** Below the name: a practitioner's speciality, or how many specialities and practitioners a centre has. */
export function CenterCounts({ cardHcd, isCenter }: { cardHcd: CardHcd; isCenter: boolean }) {
  const counts: { key: TextKey; count: number }[] = [
    { key: 'SPE_COUNT', count: cardHcd.getSpecialityLengthFilterByVisibility() },
    { key: 'PRAT_COUNT', count: cardHcd.getPractionersLengthFilterByVisibility() },
  ];
  if (!isCenter || counts.every(({ count }) => count === 0)) {
    const given: SpecialityRecord | string | undefined = cardHcd.professional.speciality;
    // Some cards hold the bare name.
    const speciality = typeof given === 'string' ? given : given?.name;
    if (!speciality) return null;
    return (
      <Text white center nativeID={`PratHeader/Spe/${cardHcd.id}/Dest`} style={styles.text}>
        {speciality}
      </Text>
    );
  }
  return (
    <View style={styles.row}>
      {counts
        // One speciality or one practitioner says nothing of a centre.
        .filter(({ count }) => count > 1)
        .map(({ key, count }) => (
          <View
            key={key}
            accessible
            accessibilityLabel={`${count} ${t(key, { count })}`}
            style={styles.count}
          >
            <Text white center style={styles.number}>
              {count}
            </Text>
            <Text white center style={styles.text}>
              {t(key, { count })}
            </Text>
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 32, marginTop: 8 },
  count: { alignItems: 'center' },
  number: { fontFamily: fonts.bold, fontSize: normalize(18) },
  text: { fontSize: normalize(13) },
});
