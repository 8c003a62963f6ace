import { StyleSheet, View } from 'react-native';
import { Input } from '@/forms/inputs/Input';
import { t } from '@/services/translation';
import { formsV2 } from '@/theme/formStyles';

/** The password that confirms a deletion. It stands outside of any form, whose values would keep it. */
export function PasswordField({ onChangeText }: { onChangeText: (text: string) => void }) {
  return (
    <View style={[formsV2.containerInput, formsV2.inputMandatory, styles.frame]}>
      <Input
        testID="Input/password"
        placeholder={t('password')}
        accessibilityLabel={t('password')}
        secureTextEntry
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="current-password"
        onChangeText={onChangeText}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignSelf: 'stretch' } });
