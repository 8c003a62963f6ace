import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { getEnv } from '@/config/getEnv';
import { Button2 } from '@/forms/inputs/Button2';
import { InputCheckbox } from '@/forms/inputs/InputCheckbox';
import { useAppDispatch } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { t } from '@/services/translation';
import { hideOverlay, showOverlay } from '@/store/slices/overlay';
import type { AnyRecord } from '@core/types';
import type { StepProps } from './StepProps';
import { TlcConditions } from './TlcConditions';

const conditions = ['conditionsTLC', 'conditionsOfUse'] as const;

/** Both conditions are to be accepted, by who is signed in. */
export function TlcValidationInstruction({ initialValue, validate, unvalidate }: StepProps) {
  const dispatch = useAppDispatch();
  const [requireLogin, isLoggedIn] = useLogin();
  const stored = initialValue as AnyRecord;
  const [accepted, setAccepted] = useState({
    conditionsTLC: stored.conditionsTLC === true,
    conditionsOfUse: stored.conditionsOfUse === true,
  });

  if (!isLoggedIn) {
    return (
      <Button2 testID="TlcValidationInstruction/Login" text={t('TLC_AUTH_NEEDED')} onPress={requireLogin} />
    );
  }

  const change = (condition: (typeof conditions)[number], isAccepted: boolean) => {
    const changed = { ...accepted, [condition]: isAccepted };
    setAccepted(changed);
    if (!isAccepted) unvalidate({ conditionsTLC: false, conditionsOfUse: false });
    else if (conditions.every((name) => changed[name])) validate(changed);
  };
  const read = {
    conditionsTLC: () =>
      dispatch(
        showOverlay('bottomSheet', {
          content: <TlcConditions />,
          onClose: () => dispatch(hideOverlay('bottomSheet')),
        }),
      ),
    conditionsOfUse: () => void Linking.openURL(getEnv('URL_CONDITIONS_OF_USE')).catch(() => {}),
  };
  return (
    <View>
      {conditions.map((condition) => (
        <InputCheckbox
          key={condition}
          testID={`TlcValidationInstruction/${condition}`}
          placeholder={t(condition)}
          iconRight
          selected={accepted[condition]}
          numberOfLines={2}
          handleSubmit={(isAccepted) => change(condition, isAccepted)}
          onLabelPress={read[condition]}
          styleText={styles.label}
          iconStyle={styles.icon}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { textDecorationLine: 'underline' },
  icon: { fontSize: 25 },
});
