import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { FormScroll } from '@/forms/FormScroll';
import { inputLogin, inputPhone, inputSubmit } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { rulePhone } from '@/forms/validators';
import { useAppDispatch } from '@/hooks/store';
import { apiforgetPassword } from '@/models/session';
import { messageSuccess } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { serialActions } from '@core/serial/serialActions';
import { useStepBack } from '../shared/useStepBack';
import { WaveTopLogin } from './WaveTopLogin';

const fields = [
  inputLogin,
  { ...inputPhone, id: 'phoneNumber', placeholder: t('phone'), validation: rulePhone(true) },
];

/** Asks the server to send a new password to a patient who names the account's e-mail and phone. */
export function FormSharedForgetPassword() {
  const dispatch = useAppDispatch();
  const stepBack = useStepBack();
  const [loading, setLoading] = useState(false);

  const handleSubmit = ({ username, phoneNumber }: { username: string; phoneNumber?: string }) => {
    setLoading(true);
    // Only the blank after the country's prefix goes: the server knows the rest as the phone field writes it.
    const request = apiforgetPassword({
      email: username.toLowerCase(),
      phone: phoneNumber?.replace(' ', ''),
    });
    const flow = serialActions.serial([
      () => request,
      () => {
        stepBack();
        messageSuccess(t('password_request_sent'));
      },
    ]);
    const release = () => setLoading(false);
    dispatch({ ...flow, onSuccess: release, onError: release });
  };
  const form = useForms(fields, { handleSubmit });

  return (
    <FormScroll style={styles.page}>
      <LinearGradient {...colors.gradientHeader} style={styles.top}>
        <WaveTopLogin />
      </LinearGradient>
      <View style={styles.form}>
        {fields.map((field) => (
          <FormFieldInput key={field.id} {...field} form={form} />
        ))}
        <FormFieldInput
          {...inputSubmit}
          form={form}
          placeholder={t('RESET_PASSWORD')}
          loading={loading}
          submitStyle={styles.submit}
        />
      </View>
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.trueWhite },
  top: { paddingTop: 10, marginBottom: 16, overflow: 'hidden' },
  form: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    // On a small phone the long text of the button takes all of this beside its spinner.
    paddingHorizontal: 16,
    paddingBottom: heightBottomTab + 24,
  },
  submit: { marginTop: 12 },
});
