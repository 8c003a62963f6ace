import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

export interface AccountRowProps {
  title: string;
  /** What is stored now, under the title. */
  value?: string;
  icon?: string;
  iconType?: IconType;
  /** Stands in the icon's place. */
  badge?: ReactNode;
  /** The word at the end of the row; a chevron when absent, nothing when false. */
  action?: string | false;
  testID?: string;
  onPress: () => void;
}

/** One thing of the account, which a press opens. */
export function AccountRow({
  title,
  value,
  icon,
  iconType,
  badge,
  action,
  testID,
  onPress,
}: AccountRowProps) {
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityLabel={[action, title, value].filter(Boolean).join(' ')}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.start}>
        {badge ?? <Icon name={icon} type={iconType} size={19} color={colors.primaryIntermediate} />}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {value === undefined ? null : (
          <Text numberOfLines={1} style={styles.value}>
            {value}
          </Text>
        )}
      </View>
      {action ? <Text style={styles.action}>{action}</Text> : null}
      {action === undefined ? <Icon name="chevron-forward" size={18} color={colors.txtGrey} /> : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  start: { width: 40, alignItems: 'center', marginRight: 10 },
  texts: { flex: 1 },
  title: { fontFamily: fonts.semiBold, fontSize: normalize(12), color: colors.txtBlack },
  value: { marginTop: 2, fontSize: normalize(11), color: colors.textGray },
  action: { marginLeft: 8, fontSize: normalize(11), color: colors.primaryIntermediate },
});
