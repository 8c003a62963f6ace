import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputLogin, inputPassword, inputSubmit } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { navigation } from '@/navigation/navigation';
import { FORGET_PASSWORD } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { BrutForceCountdown } from './BrutForceCountdown';
import type { RememberedLogin } from './rememberedLogin';
import type { BlockedLogin } from './useLoginRequest';

const fields = [inputLogin, inputPassword];

export interface FormSharedLoginProps {
  handleSubmit: (values: RememberedLogin) => void;
  initialValues?: RememberedLogin;
  loading?: boolean;
  /** Set while the server refuses the account: the time left stands in for the button. */
  brutForce?: BlockedLogin | false;
  onEndCountdown?: () => void;
}

export function FormSharedLogin({
  handleSubmit,
  initialValues,
  loading,
  brutForce,
  onEndCountdown,
}: FormSharedLoginProps) {
  const form = useForms(fields, { initialValues, handleSubmit });
  const secondsBlocked = brutForce && brutForce.remainingBlockingTimeInSeconds;
  return (
    <>
      {fields.map((field) => (
        <FormFieldInput key={field.id} {...field} form={form} />
      ))}
      {secondsBlocked ? (
        <BrutForceCountdown seconds={secondsBlocked} onEndCountdown={onEndCountdown} />
      ) : (
        <FormFieldInput
          {...inputSubmit}
          form={form}
          placeholder={t('login')}
          loading={loading}
          submitStyle={styles.submit}
        />
      )}
      <TouchableOpacity style={styles.forgotten} onPress={() => navigation.navigate(FORGET_PASSWORD)}>
        <Text center style={styles.forgottenText}>
          {t('forgot_password?')}
        </Text>
      </TouchableOpacity>
    </>
  );
}

const styles = StyleSheet.create({
  submit: { width: '60%', alignSelf: 'center', marginTop: 8 },
  forgotten: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  forgottenText: { color: colors.txtDarkGrey },
});
