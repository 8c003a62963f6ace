import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/services/translation';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

interface ErrorBottomSheetEditAppointmentProps {
  handleDeleteAppointment: () => void;
}

/** The practice no longer offers what the appointment was booked for: it can be kept or cancelled. */
export function ErrorBottomSheetEditAppointment({
  handleDeleteAppointment,
}: ErrorBottomSheetEditAppointmentProps) {
  const dispatch = useAppDispatch();
  return (
    <View style={styles.content}>
      <Text center style={styles.text}>
        {t('NO_OTHER_AVAIL_FOR_PRAT')}
      </Text>
      <Button2
        testID="EditAppointment/Keep"
        text={t('KEEP_MY_RDV')}
        onPress={() => dispatch(hideOverlay('bottomSheet'))}
        style={styles.button}
      />
      <Button2
        primary
        testID="EditAppointment/Cancel"
        text={t('CANCEL_MY_RDV')}
        onPress={handleDeleteAppointment}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingVertical: 20 },
  text: { width: '90%', marginBottom: 20, fontSize: normalize(13), color: colors.black },
  button: { width: '70%', marginVertical: 10 },
});
