import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
import { lookForRunningSession } from '@/models/operations/videoSessions';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { SkeletonSharedTeleconsultation } from './SkeletonSharedTeleconsultation';
import { useLeaveTlc } from './useLeaveTlc';

/** A patient who leaves sees this for a moment, one who came back to the app for as long as the platform is asked. */
const LEAVING_TIME = 800;
const LONGEST_SEARCH = 8000;

/** Nothing to follow (yet): looks for a teleconsultation that still runs, and says so if there is none. */
export function NoSession() {
  const [isSearching, setSearching] = useState(true);
  const { goHome } = useLeaveTlc();
  useEffect(() => {
    const stop = () => setSearching(false);
    const search = setTimeout(() => lookForRunningSession((session) => !session && stop()), LEAVING_TIME);
    const giveUp = setTimeout(stop, LONGEST_SEARCH);
    return () => {
      clearTimeout(search);
      clearTimeout(giveUp);
    };
  }, []);
  if (isSearching) return <SkeletonSharedTeleconsultation />;
  return (
    <View style={styles.page}>
      <Text center style={styles.text}>
        {t('NO_TLC_CURRENT_RUNNING')}
      </Text>
      <Button
        text={t('TLC_BACK_HOME')}
        onPress={goHome}
        style={styles.button}
        styleText={{ color: colors.trueWhite }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: sizes.appPadding },
  text: { fontSize: sizes.font, color: colors.txtDarkGrey },
  button: { paddingHorizontal: 32, backgroundColor: colors.secondary },
});
