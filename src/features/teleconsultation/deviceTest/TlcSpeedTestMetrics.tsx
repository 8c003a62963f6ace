import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { TextIcon } from '@/components/atoms/TextIcon';
import { Typography } from '@/components/atoms/Typography';
import { Button2 } from '@/forms/inputs/Button2';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { AdvicePanel } from './AdvicePanel';
import { getStatusConection } from './connection';
import { DeviceCard } from './DeviceCard';
import { measureConnection } from './measureConnection';

function Verdict({ speed }: { speed: number }) {
  const { color, bgColor, title, text, iconName, connectionValue } = getStatusConection(speed);
  return (
    <>
      <View style={styles.row}>
        <View style={styles.title}>
          <TextIcon
            iconType="Ionicons"
            iconName="wifi"
            iconSize={20}
            iconColor={color}
            styleText={[styles.titleText, { color }]}
          >
            {t(title)}
          </TextIcon>
        </View>
        <Typography style={styles.value}>{connectionValue}</Typography>
      </View>
      {text ? (
        <AdvicePanel
          text={t(text)}
          iconName={iconName}
          iconType="FontAwesome"
          iconSize={14}
          color={color}
          backgroundColor={bgColor}
        />
      ) : null}
    </>
  );
}

/** How fast the connection is. The measurement that ends last has the word. */
export function TlcSpeedTestMetrics() {
  const [speed, setSpeed] = useState<number | null>(null);
  useEffect(() => void measureConnection().then(setSpeed), []);
  const handleStartTest = () => {
    setSpeed(null);
    void measureConnection().then(setSpeed);
  };

  return (
    <DeviceCard>
      <View aria-live="polite" accessibilityLiveRegion="polite" style={styles.verdict}>
        {speed === null ? <Spinner size="small" color={colors.grey} /> : <Verdict speed={speed} />}
      </View>
      <Button2
        outline
        primary
        testID="TlcSpeedTestMetrics/Test"
        text={t('TLC_TEST_CONNECTION')}
        onPress={handleStartTest}
      />
    </DeviceCard>
  );
}

const styles = StyleSheet.create({
  verdict: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  titleText: { fontFamily: fonts.semiBold, fontSize: 14 },
  value: { marginLeft: 'auto', fontFamily: fonts.italic, fontSize: 11, color: colors.textGray },
});
