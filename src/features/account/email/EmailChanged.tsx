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

/** Opened by the link in the mail: confirms the new address, whether or not somebody is signed in here. */
export function EmailChanged({ route }: EmailChangedProps) {
  const dispatch = useAppDispatch();
  const { validation, userId } = route?.params ?? {};
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!validation || !userId) return;
    const confirmation = patActions.emailConfirmationActions.create({ confirmationCode: validation, userId });
    asyncActions(dispatch, confirmation).then(userGetConnected, () => setFailed(true));
  }, [dispatch, validation, userId]);

  return (
    <AccountPage>
      {hasFailed ? (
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
