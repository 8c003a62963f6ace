import { StyleSheet, View } from 'react-native';
import { SignUp } from '@/assets/illustrations/SignUp';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Button2 } from '@/forms/inputs/Button2';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

export interface PermissionRequestProps {
  permission: { _ID: string; ICON: { NAME: string; FAMILY: string } };
  onGrant: () => void;
  onDismiss: () => void;
}

/** Says what a permission is for, before the system asks. */
export function PermissionRequest({ permission, onGrant, onDismiss }: PermissionRequestProps) {
  const textKey = `PERMISSION_${permission._ID}`;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SignUp width={120} height={100} />
      <View style={styles.title}>
        <Icon name={permission.ICON.NAME} type={permission.ICON.FAMILY} style={styles.icon} />
        <Text h2>{t(textKey)}</Text>
      </View>
      <Text center style={styles.description}>
        {t(`${textKey}_DESC`)}
      </Text>
      <Button2 text={t('NEXT')} style={styles.next} onPress={onGrant} testID="permission-next" />
      <TouchableOpacity
        style={styles.stopAsking}
        onPress={onDismiss}
        testID="permission-stop-asking"
        accessibilityLabel={t('PERMISSION_STOP_ASKING')}
      >
        <Text style={styles.stopAskingText}>{t('PERMISSION_STOP_ASKING')}</Text>
      </TouchableOpacity>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: sizes.appPadding },
  title: { flexDirection: 'row', alignItems: 'center', marginTop: sizes.smallMargin },
  icon: { color: colors.primary, fontSize: sizes.veryBig },
  description: { marginVertical: sizes.smallMargin, color: colors.txtDarkGrey },
  next: { width: '80%', marginTop: sizes.smallMargin },
  stopAsking: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: sizes.generalPadding },
  stopAskingText: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
