import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { serialActions } from '@core/serial/serialActions';
import type { RequestFailure } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { FormScroll } from '@/forms/FormScroll';
import { useAppDispatch } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { failureText, isUnanswered } from '@/services/failures';
import { messageError, messageSuccess } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { colors } from '@/theme/colors';
import { FormPatContact, type SupportMessage } from './FormPatContact';

/** In milliseconds: the patient sees that the message has gone. */
const PAUSE = 800;

/** Writes to the platform's support, also without an account. */
export function Contact() {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const [loading, setLoading] = useState(false);

  const handleSubmit = (message: SupportMessage) => {
    setLoading(true);
    const onError = (failure: RequestFailure) => {
      setLoading(false);
      // Nothing tells afterwards what the support has received.
      const text = isUnanswered(failure)
        ? t('MESSAGE_MAY_HAVE_ARRIVED')
        : failureText(failure, t('error_sending_message_contact_form'));
      messageError(text);
    };
    const leave = () => {
      setLoading(false);
      // The patient may have gone elsewhere meanwhile.
      if (screen.isFocused()) navigation.backToHome();
    };
    dispatch(
      serialActions.serial([
        () => patActions.contactsSupport.resetError(),
        () => ({ ...patActions.contactsSupport.create(message), onError }),
        () => {
          messageSuccess(t('success_sending_message_contact_form'));
          setTimeout(leave, PAUSE);
        },
      ]),
    );
  };
  return (
    <FormScroll style={styles.page} contentContainerStyle={styles.content}>
      <Text pageTitle style={styles.title}>
        {t('contact_form')}
      </Text>
      <FormPatContact handleSubmit={handleSubmit} loading={loading} />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.trueWhite },
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 24 },
  title: { marginBottom: 24 },
});
