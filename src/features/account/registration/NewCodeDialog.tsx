import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { ModalView } from '@/components/organisms/ModalView';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';
import {
  FormPatSendCodeToNewPhoneNumber,
  type NewPhoneNumber,
  type NewPhoneNumberForm,
} from './FormPatSendCodeToNewPhoneNumber';

export interface NewCodeDialogProps {
  isOpen: boolean;
  /** The number that the last code went to. */
  phoneNumber: string;
  /** Gets the other number, when the code is to go to one. */
  onSend: (newNumber?: NewPhoneNumber) => void;
  /** The patient wants no other code after all. */
  onCancel: () => void;
}

/** Asks where the next code is to go. */
export function NewCodeDialog({ isOpen, phoneNumber, onSend, onCancel }: NewCodeDialogProps) {
  const [destination, setDestination] = useState<'same' | 'other'>();
  const newNumber = useRef<NewPhoneNumberForm>(null);
  const renderButton = (isEnabled: boolean) => (
    <Button
      cta
      text={t('send_back_code')}
      disabled={!isEnabled}
      style={styles.button}
      onPress={() => onSend(newNumber.current?.submit())}
    />
  );
  return (
    <ModalView
      showModal={isOpen}
      title={t('send_back_sms_code')}
      mainTxt={t('send_back_sms_code_desc')}
      noButtons
      onClose={onCancel}
    >
      <View role="radiogroup" style={styles.choices}>
        <Choice
          text={t('to_the_same_phone_number_x', { x: phoneNumber })}
          isSelected={destination === 'same'}
          onPress={() => setDestination('same')}
        />
        <Choice
          text={t('to_an_other_phone_number')}
          isSelected={destination === 'other'}
          onPress={() => setDestination('other')}
        />
      </View>
      {destination === 'same' ? renderButton(true) : null}
      {destination === 'other' ? (
        <FormPatSendCodeToNewPhoneNumber ref={newNumber} renderSubmit={renderButton} />
      ) : null}
      <Text center onPress={onCancel} style={styles.cancel}>
        {t('cancel')}
      </Text>
    </ModalView>
  );
}

function Choice({ text, isSelected, onPress }: { text: string; isSelected: boolean; onPress: () => void }) {
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={text}
      aria-checked={isSelected}
      style={styles.choice}
      onPress={onPress}
    >
      <View style={[styles.mark, isSelected && styles.selectedMark]} />
      <Text style={[styles.text, isSelected && styles.selectedText]}>{text}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  choices: { marginVertical: 12 },
  choice: { minHeight: TOUCH_TARGET, flexDirection: 'row', alignItems: 'center', gap: 12 },
  mark: { width: 16, height: 16, borderRadius: 8, borderWidth: 2, borderColor: colors.textGray },
  selectedMark: { borderColor: colors.secondary, backgroundColor: colors.secondary },
  text: { flex: 1, fontSize: normalize(12), color: colors.txtBlack },
  selectedText: { color: colors.secondary },
  button: { marginTop: 8, padding: 12 },
  cancel: { alignSelf: 'center', lineHeight: TOUCH_TARGET, color: colors.txtDarkGrey },
});
