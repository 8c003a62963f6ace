import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TransitionView } from '@/components/atoms/TransitionView';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { battery } from '@/platform/battery';
import { network } from '@/platform/network';
import { permissionRequest, PERMISSIONS_KELVO, refreshPermissions } from '@/services/permissions';
import { t, type TextKey } from '@/services/translation';
import { resetPermissionStopAsking } from '@/store/slices/permissions';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import type { StepProps } from './StepProps';

const INTERVAL = 5000;
const LOW_BATTERY = 0.4;

const icons = { microphone: 'microphone', camera: 'camera', connection: 'wifi', battery: 'battery-80' };
type Check = keyof typeof icons;
const checks = Object.keys(icons) as Check[];

const warnings: [Check, text: TextKey, permission?: 'MICRO' | 'CAMERA'][] = [
  ['microphone', 'TLC_TECH_REQ_CHECK_MICROPHONE', 'MICRO'],
  ['camera', 'TLC_TECH_REQ_CHECK_CAMERA', 'CAMERA'],
  ['battery', 'TLC_TECH_REQ_CHECK_BATTERY'],
  ['connection', 'TLC_TECH_REQ_CHECK_WIFI'],
];

const nothingKnown = { microphone: false, camera: false, battery: false, connection: true };

/** The device's state, read again and again while the step is open. */
function useDeviceChecks() {
  const microphone = useAppSelector((state) => state.permissions.status.MICRO === true);
  const camera = useAppSelector((state) => state.permissions.status.CAMERA === true);
  const [passed, setPassed] = useState(nothingKnown);

  useEffect(() => {
    let isCurrent = true;
    const check = () => {
      void refreshPermissions();
      Promise.all([battery.getLevel(), network.getType()])
        .then(([level, type]) => {
          const connection = type !== 'none' && type !== '2g';
          if (isCurrent) setPassed({ microphone, camera, battery: level > LOW_BATTERY, connection });
        })
        // What was known before stays.
        .catch(() => {});
    };
    check();
    const repetition = setInterval(check, INTERVAL);
    return () => {
      isCurrent = false;
      clearInterval(repetition);
    };
  }, [microphone, camera]);
  return passed;
}

/** What the device needs to hold a video call. A low battery only warns. */
export function TlcValidationTechRequirements({ validate, styleSelect }: StepProps) {
  const dispatch = useAppDispatch();
  const passed = useDeviceChecks();

  const ask = (permission: 'MICRO' | 'CAMERA') => {
    dispatch(resetPermissionStopAsking(permission));
    void permissionRequest(PERMISSIONS_KELVO[permission]);
  };
  return (
    <View>
      <View style={styles.checks}>
        {checks.map((check, index) => (
          <TransitionView key={check} index={index} animDuration={800} style={styles.check}>
            <Icon type="MaterialCommunityIcons" name={icons[check]} size={sizes.title} color={colors.black} />
            <Icon
              type="MaterialCommunityIcons"
              name={passed[check] ? 'check' : 'close'}
              size={sizes.title}
              color={passed[check] ? colors.green : colors.red}
            />
          </TransitionView>
        ))}
      </View>
      {warnings.map(([check, text, permission]) => {
        if (passed[check]) return null;
        const warning = (
          <Text center style={[styles.warning, permission && styles.link]}>
            {t(text)}
          </Text>
        );
        return permission ? (
          <TouchableOpacity
            key={check}
            testID={`TlcValidationTechRequirements/${check}`}
            onPress={() => ask(permission)}
            style={styles.target}
          >
            {warning}
          </TouchableOpacity>
        ) : (
          <View key={check} style={styles.target}>
            {warning}
          </View>
        );
      })}
      {passed.microphone && passed.camera && passed.connection ? (
        <Button2
          testID="TlcValidationTechRequirements/Next"
          text={t('next')}
          onPress={() => validate(true)}
          style={styleSelect.okButton}
          styleText={styleSelect.okButtonText}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  checks: { flexDirection: 'row', justifyContent: 'space-evenly', flexWrap: 'wrap' },
  check: { flexDirection: 'row', alignItems: 'center' },
  target: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  warning: { fontSize: sizes.small, color: colors.redInvalid },
  link: { textDecorationLine: 'underline' },
});
