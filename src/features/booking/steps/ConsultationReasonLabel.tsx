import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInRight } from 'react-native-reanimated';
import { Separator } from '@/components/atoms/Separator';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import type { ConsultationReasonRecord } from '@/models/ConsultationReason';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { t } from '@/services/translation';
import type { ChosenReason } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import { hourNotice, isForKnownPatients, waysOf } from './reasons';
import { styleListItem } from './styleListItem';
import { WayIcon } from './WayIcon';

interface ConsultationReasonLabelProps {
  item: ConsultationReasonRecord;
  /** The place in its group. */
  index?: number;
  selected: Partial<ChosenReason>;
  /** Given the reason with the way in which it is taken. */
  onPress: (reason: ChosenReason) => void;
  testID?: string;
  analyticsID?: string;
}

/** A reason to consult for. One that is taken in two ways asks which, before it answers. */
export function ConsultationReasonLabel(props: ConsultationReasonLabelProps) {
  const { item, index = 0, selected, onPress, testID = `ReasonLabel/${index}`, analyticsID } = props;
  const ways = waysOf(item);
  const hasChoice = ways.length > 1;
  const isSelected = selected.id !== undefined && selected.id === item.id;
  const [isOpen, setOpen] = useState(hasChoice && isSelected);

  const notice = hourNotice(item);

  const handlePress = () => {
    if (hasChoice) setOpen(!isOpen);
    else onPress(ways[0] ? { ...item, selectedType: ways[0] } : item);
  };
  return (
    <Animated.View
      entering={FadeInRight.duration(200).delay(30 * index)}
      style={[styleListItem.listItemBlockWithShadow, isSelected && styleListItem.selected]}
    >
      <TouchableOpacity
        testID={testID}
        analyticsID={analyticsID}
        accessibilityLabel={[
          item.name,
          ...ways.map((way) => t(way === DataModelConstants.TELECONSULTATION ? 'IN_VIDEO' : 'IN_OFFICE')),
          isForKnownPatients(item) && t('LIMITED_TO_PATIENT'),
        ]
          .filter(Boolean)
          .join(', ')}
        aria-selected={isSelected}
        aria-expanded={hasChoice ? isOpen : undefined}
        onPress={handlePress}
        style={styles.row}
      >
        <Text style={styles.name}>{`${item.name ?? ''}${isForKnownPatients(item) ? '*' : ''}`}</Text>
        {ways.map((way, position) => (
          <Fragment key={way}>
            {position > 0 ? <Text style={styles.slash}>/</Text> : null}
            <WayIcon way={way} />
          </Fragment>
        ))}
      </TouchableOpacity>
      {notice ? <Text style={styles.notice}>{notice}</Text> : null}
      {isOpen ? (
        <>
          <Separator />
          <Text style={styles.question}>Ce motif de consultation est disponible :</Text>
          <View style={styles.ways}>
            {ways.map((way) => (
              <WayButton
                key={way}
                way={way}
                isSelected={isSelected && selected.selectedType === way}
                onPress={() => onPress({ ...item, selectedType: way })}
              />
            ))}
          </View>
        </>
      ) : null}
    </Animated.View>
  );
}

interface WayButtonProps {
  way: string;
  isSelected: boolean;
  onPress: () => void;
}

function WayButton({ way, isSelected, onPress }: WayButtonProps) {
  const isVideo = way === DataModelConstants.TELECONSULTATION;
  const label = t(isVideo ? 'IN_VIDEO' : 'IN_OFFICE');
  return (
    <TouchableOpacity
      testID={`ReasonLabel/Consultation/${isVideo ? 'Tlc' : 'Physical'}`}
      accessibilityLabel={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.way, isSelected && styleListItem.selected]}
    >
      <WayIcon way={way} />
      <Text style={styles.wayText}>{label}</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  name: { flex: 1, fontSize: sizes.font, color: colors.txtDarkGrey },
  slash: { color: colors.txtDarkGrey },
  notice: { paddingHorizontal: 14, paddingBottom: 8, fontSize: 12, color: colors.redInvalid },
  question: { padding: 12, paddingBottom: 0, fontSize: sizes.smallFont, color: colors.textGray },
  ways: { flexDirection: 'row', gap: 10, padding: 12 },
  way: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderWidth: 2,
    borderColor: colors.transparent,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.background,
  },
  wayText: { flexShrink: 1, marginLeft: 4, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
