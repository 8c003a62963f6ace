import type { ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TransitionView } from '@/components/atoms/TransitionView';
import type { TlcStepId } from '@/models/constants/appConstants';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

interface TeleconsultationValidationItemProps {
  item: TlcStepId;
  /** The step's number. */
  index: number;
  title: string;
  /** The answer, in short. */
  subTitle?: string;
  isValidated: boolean;
  isDetailsShown: boolean;
  /** Without it the patient cannot open or close the step. */
  toggleDetail?: () => void;
  /** Told when the step opens or moves. */
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

const BADGE = 28;

/** One numbered step: its header, and under it what there is to do. */
export function TeleconsultationValidationItem({
  item,
  index,
  title,
  subTitle = '',
  isValidated,
  isDetailsShown,
  toggleDetail,
  onLayout,
  children,
}: TeleconsultationValidationItemProps) {
  const isDone = isValidated && !isDetailsShown;
  const accent = isDone ? colors.primary : colors.secondary;
  const textColor = isDone ? colors.black : colors.secondary;
  const header = (
    <>
      <View style={[styles.badge, { backgroundColor: accent }]}>
        <Text white style={styles.number}>
          {index}
        </Text>
      </View>
      <Text numberOfLines={2} style={[styles.text, { color: textColor }]}>
        <Text style={[styles.title, { color: textColor }]}>{title}</Text>
        {subTitle}
      </Text>
      {toggleDetail ? (
        <Icon
          type="Entypo"
          name={isDetailsShown ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={textColor}
        />
      ) : null}
    </>
  );
  return (
    <View onLayout={onLayout} style={styles.row}>
      {toggleDetail ? (
        <TouchableOpacity
          testID={`TeleconsultationValidationItem/${item}`}
          analyticsID="PressStartTLC"
          accessibilityLabel={`${index}. ${title}${subTitle}`}
          aria-expanded={isDetailsShown}
          onPress={toggleDetail}
          style={styles.header}
        >
          {header}
        </TouchableOpacity>
      ) : (
        <View testID={`TeleconsultationValidationItem/${item}`} style={styles.header}>
          {header}
        </View>
      )}
      {isDetailsShown ? <TransitionView style={styles.details}>{children}</TransitionView> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderBottomColor: colors.inputBorder },
  header: { minHeight: TOUCH_TARGET + 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: {
    minWidth: BADGE,
    minHeight: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE,
  },
  number: { fontFamily: fonts.bold, fontSize: normalize(12) },
  text: { flex: 1, fontSize: normalize(13) },
  title: { fontFamily: fonts.bold, fontSize: normalize(13) },
  details: { paddingBottom: 20 },
});
