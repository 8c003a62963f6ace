import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Separator } from '@/components/atoms/Separator';
import { useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { CHANGE_EMAIL, CHANGE_PASSWORD, CHANGE_PHONE_NUMBER } from '@/navigation/routes';
import { messageConfirm } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { AccountRow } from '../shared/AccountRow';
import { Paragraph } from '@/components/atoms/Paragraph';
import { PasswordField } from './PasswordField';
import { useAccountDeletion } from './useAccountDeletion';

type Changeable = typeof CHANGE_EMAIL | typeof CHANGE_PHONE_NUMBER | typeof CHANGE_PASSWORD;

/** What the patient signs in with, each with the way to change it, and the end of the account. */
export function AccountIdentifiers() {
  const user = useAppSelector((state) => state.users.item);
  const requestAccountDeletion = useAccountDeletion();
  const password = useRef('');

  const askPassword = () =>
    messageConfirm(
      'confirm_account_deletion',
      () => requestAccountDeletion(password.current),
      () => navigation.pop(),
      {
        children: (
          <>
            <Paragraph style={styles.note}>{t('confirm_account_deletion_type_password')}</Paragraph>
            <PasswordField
              onChangeText={(text) => {
                password.current = text;
              }}
            />
          </>
        ),
      },
    );
  const handleDelete = () =>
    messageConfirm(
      'confirm_account_deletion',
      // The dialog that is closing would take the next one with it.
      () => setTimeout(askPassword, 1000),
      () => navigation.pop(),
      {
        children: (
          <Paragraph red style={styles.note}>
            {t('confirm_account_deletion_warning')}
          </Paragraph>
        ),
      },
    );

  const row = (title: string, icon: string, value: string | undefined, route: Changeable) => (
    <AccountRow
      title={title}
      icon={icon}
      iconType="FontAwesome"
      value={value}
      action={t('modify')}
      onPress={() => navigation.navigate(route)}
    />
  );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {row(t('e-mail'), 'envelope', user?.username, CHANGE_EMAIL)}
      <Separator />
      {row(t('phone'), 'phone', user?.getPhone() ?? '', CHANGE_PHONE_NUMBER)}
      <Separator />
      {row(t('password'), 'lock', '•'.repeat(18), CHANGE_PASSWORD)}
      <Button
        text={t('delete_account')}
        style={styles.delete}
        styleText={styles.deleteText}
        onPress={handleDelete}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  note: { marginTop: 12 },
  delete: { marginTop: 32 },
  deleteText: { color: colors.redInvalid, textDecorationLine: 'underline' },
});
