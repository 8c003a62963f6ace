import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Modal } from '@/components/atoms/Modal';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import type { DatePickerProps } from './types';

interface PickerDialogProps extends Omit<DatePickerProps, 'onConfirm' | 'mode' | 'value'> {
  onConfirm: () => void;
  children: ReactNode;
}

/** The frame around a picker that has none of its own. */
export function PickerDialog({
  title,
  header,
  cancelText,
  confirmText,
  testID,
  onConfirm,
  onCancel,
  children,
}: PickerDialogProps) {
  return (
    <Modal transparent animationType="fade" accessibilityLabel={title || header} onRequestClose={onCancel}>
      <View style={styles.screen}>
        <Pressable aria-hidden focusable={false} style={StyleSheet.absoluteFill} onPress={onCancel} />
        <View testID={testID} style={styles.dialog}>
          <Text h4 center style={styles.header}>
            {header}
          </Text>
          {title ? <Text pageSubTitle>{title}</Text> : null}
          <View style={styles.picker}>{children}</View>
          <View style={styles.buttons}>
            <TouchableOpacity style={styles.button} onPress={onCancel}>
              <Text style={styles.cancel}>{cancelText}</Text>
            </TouchableOpacity>
            <TouchableOpacity style={[styles.button, styles.confirm]} onPress={onConfirm}>
              <Text white style={styles.confirmText}>
                {confirmText}
              </Text>
            </TouchableOpacity>
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: colors.blackTransparent,
  },
  dialog: {
    width: '100%',
    maxWidth: 380,
    padding: 20,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  header: { color: colors.txtBlack, marginBottom: 4 },
  picker: { minHeight: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center', marginVertical: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: {
    flex: 1,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
  },
  confirm: { backgroundColor: colors.secondary },
  cancel: { color: colors.txtBlack, fontFamily: fonts.semiBold },
  confirmText: { fontFamily: fonts.semiBold },
});
