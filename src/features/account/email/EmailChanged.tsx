import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { userGetConnected } from '@/models/session';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { asyncActions } from '@core/serial/asyncActions';
import { AccountPage } from '../shared/AccountPage';
import { Paragraph } from '../shared/Paragraph';

export interface EmailChangedProps {
  /** What the link in the mail carries. */
  route?: { params?: { validation?: string; userId?: string } };
}

/** A patient may follow the same link twice, but its code counts only once. */
const confirmed = new Set<string>();

/** Opened by the link in the mail: confirms the new address, whether or not somebody is signed in here. */
export function EmailChanged({ route }: EmailChangedProps) {
  const dispatch = useAppDispatch();
  const { validation, userId } = route?.params ?? {};
  const [refused, setRefused] = useState<string>();

  useEffect(() => {
    if (!validation || !userId || confirmed.has(validation)) return;
    const confirmation = patActions.emailConfirmationActions.create({ confirmationCode: validation, userId });
    const succeed = () => {
      confirmed.add(validation);
      userGetConnected();
    };
    asyncActions(dispatch, confirmation).then(succeed, () => setRefused(validation));
  }, [dispatch, validation, userId]);

  return (
    <AccountPage>
      {refused && refused === validation ? (
        <Paragraph accessibilityRole="alert" style={styles.text}>
          Votre nouvelle adresse mail n’a pas pu être confirmée. Le lien a peut-être expiré : recommencez la
          modification depuis votre compte.
        </Paragraph>
      ) : (
        <>
          <Paragraph style={styles.text}>{t('SUCCESS_EMAIL_CHANGED')}</Paragraph>
          <Paragraph bold style={styles.text}>
            {t('EMAIL_CHANGED_REMINDER')}
          </Paragraph>
        </>
      )}
      <Button2 text={t('RETURN_HOME')} style={styles.button} onPress={() => navigation.pop(3)} />
    </AccountPage>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 20 },
  button: { alignSelf: 'center', marginTop: 8, paddingHorizontal: 32 },
});
