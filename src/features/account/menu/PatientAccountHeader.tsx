import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Avatar } from '@/components/molecules/Avatar';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { append } from '@/services/strings';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

const SIZE = 84;

/** Whose account this is. */
export function PatientAccountHeader({ defaultUserProfile }: { defaultUserProfile?: UserPatientProfile }) {
  if (!defaultUserProfile) return null;
  const { firstName, lastName } = defaultUserProfile;
  return (
    <View style={styles.header}>
      <Avatar
        noPress
        upper
        patient={defaultUserProfile}
        sizeBadge={SIZE}
        styleBadge={styles.badge}
        styleText={styles.initials}
      />
      <Text center white numberOfLines={2} style={styles.name}>
        {append(firstName, lastName)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingTop: 24, paddingBottom: 20, paddingHorizontal: 24 },
  badge: { borderWidth: 3, borderColor: 'white' },
  initials: { fontFamily: fonts.semiBold, fontSize: normalize(28) },
  name: { marginTop: 12, fontFamily: fonts.semiBold, fontSize: normalize(16) },
});
