import { StyleSheet, View } from 'react-native';
import { t, type TextKey } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { CheckRuleInput } from './CheckRuleInput';
import type { usePasswordRules } from './usePasswordRules';

/** The four rules of a new password, under its field. */
export function PasswordRules({ rules }: { rules: ReturnType<typeof usePasswordRules> }) {
  const [, hasLength, hasDigit, hasLowerCase, hasUpperCase] = rules;
  const rows: { key: TextKey; active: boolean }[][] = [
    [
      { key: 'PASSWORD_INCLUDE_UPPER_CASE', active: hasUpperCase },
      { key: 'PASSWORD_INCLUDE_NUMBER', active: hasDigit },
    ],
    [
      { key: 'PASSWORD_INCLUDE_LOWER_CASE', active: hasLowerCase },
      { key: 'PASSWORD_MINIMUM_CHARACTERS', active: hasLength },
    ],
  ];
  return (
    <View style={styles.box}>
      {rows.map((row) => (
        <View key={row[0]?.key} style={styles.row}>
          {row.map(({ key, active }) => (
            <View key={key} style={styles.rule}>
              <CheckRuleInput active={active} text={t(key)} activeFontWeight="bold" />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 8,
    paddingVertical: 12,
    paddingHorizontal: 4,
    marginBottom: 20,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.lightPrimaryNoTransparency,
  },
  row: { flexDirection: 'row' },
  // Half of the box each, so that nothing moves when a rule turns bold.
  rule: { flex: 1 },
});
