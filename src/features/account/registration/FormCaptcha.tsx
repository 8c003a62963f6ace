import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CheckBox } from '@/components/atoms/CheckBox';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { getEnv } from '@/config/getEnv';
import type { FormObject } from '@/forms/types';
import { Captcha } from '@/platform/captcha';
import { captchaFailures } from '@/platform/captcha/types';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { CaptchaLogo } from './CaptchaLogo';
import { FormFieldFrame } from './FormFieldFrame';

export interface FormCaptchaProps {
  id: string;
  form: FormObject;
  /** Turning true, it drops the answer: the server takes each one only once. */
  shouldReload?: boolean;
  styles?: StyleProp<ViewStyle>;
}

/** The box that opens the captcha and keeps its answer in the form. */
export function FormCaptcha({ id, form, shouldReload = false, styles: outerStyle }: FormCaptchaProps) {
  const [isWaiting, setWaiting] = useState(false);
  const isAnswered = Boolean(form.values[id]);

  const hold = (token: string) => {
    setWaiting(false);
    // The field stays untouched: it complains only once a submit was tried.
    form.setFieldValue(id, token);
  };
  const handleMessage = (message: string) =>
    hold((captchaFailures as readonly string[]).includes(message) ? '' : message);

  const drop = useEffectEvent(() => form.setFieldValue(id, ''));
  useEffect(() => {
    if (shouldReload) drop();
  }, [shouldReload]);

  return (
    <FormFieldFrame id={id} form={form}>
      <View>
        <TouchableOpacity
          accessibilityRole="checkbox"
          accessibilityLabel={t('I_AM_HUMAIN')}
          aria-checked={isAnswered}
          aria-busy={isWaiting}
          disabled={isWaiting || isAnswered}
          style={[outerStyle, styles.box]}
          onPress={() => setWaiting(true)}
        >
          <View>
            <CheckBox disabled selected={isAnswered} size={24} color="#000" />
            {isWaiting ? (
              <ActivityIndicator size="small" color={colors.primary} style={styles.spinner} />
            ) : null}
          </View>
          <Text style={styles.text}>{t('I_AM_HUMAIN')}</Text>
          <CaptchaLogo />
        </TouchableOpacity>
        <Captcha siteKey={getEnv('HCAPTCHA_SITE_KEY')} isOpen={isWaiting} onMessage={handleMessage} />
      </View>
    </FormFieldFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 70,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.greySeparator,
    backgroundColor: colors.mainGreyBackground,
  },
  spinner: { ...StyleSheet.absoluteFill },
  text: { flex: 1, marginLeft: 12, fontSize: 15, color: colors.txtBlack },
});
