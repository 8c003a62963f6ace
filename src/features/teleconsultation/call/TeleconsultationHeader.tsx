import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { VideoSession } from '@/models/VideoSession';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

/** With whom the patient speaks. */
export function TeleconsultationHeader({ videoSession }: { videoSession: VideoSession }) {
  const { firstName, lastName } = videoSession.getAudienceDetail() ?? {};
  return (
    <View style={styles.band}>
      <Text center numberOfLines={1} style={styles.name}>
        {['Dr', firstName, lastName].filter(Boolean).join(' ')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { width: '100%', paddingVertical: 7, paddingHorizontal: 16, backgroundColor: colors.secondary },
  name: { fontFamily: fonts.semiBold, fontSize: normalize(14), color: colors.textOverSecondary },
});
