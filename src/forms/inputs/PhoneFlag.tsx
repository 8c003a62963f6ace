import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

const FRANCE = ['#0055A4', '#FFFFFF', '#EF4135'];
/** The stripes of a flag; those of France fly in its overseas territories too. */
const upright: Record<string, string[] | undefined> = { BE: ['#000000', '#FDDA24', '#EF3340'] };
for (const country of ['FR', 'GP', 'GF', 'MQ', 'YT', 'NC', 'PF', 'RE', 'PM', 'WF']) upright[country] = FRANCE;
const lying: Record<string, string[] | undefined> = {
  LU: ['#EF3340', '#FFFFFF', '#00A3E0'],
  EG: ['#CE1126', '#FFFFFF', '#000000'],
};

/** A small flag, drawn here because many browsers have none; elsewhere the country's code. */
export function PhoneFlag({ country }: { country: string }) {
  if (country === 'CH') {
    return (
      <View style={[styles.flag, styles.swiss]}>
        <View style={[styles.bar, { width: 10, height: 3 }]} />
        <View style={[styles.bar, { width: 3, height: 10 }]} />
      </View>
    );
  }
  const stripes = upright[country] ?? lying[country];
  if (!stripes) return <Text style={styles.code}>{country}</Text>;
  return (
    <View style={[styles.flag, upright[country] ? styles.upright : null]}>
      {stripes.map((color) => (
        <View key={color} style={[styles.stripe, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  flag: {
    width: 22,
    height: 15,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey,
    borderRadius: 2,
  },
  upright: { flexDirection: 'row' },
  stripe: { flex: 1 },
  swiss: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#DA291C' },
  bar: { position: 'absolute', backgroundColor: '#FFFFFF' },
  code: { width: 22, fontFamily: fonts.semiBold, fontSize: 13, color: colors.txtBlack },
});
