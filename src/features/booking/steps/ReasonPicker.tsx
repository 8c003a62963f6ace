import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { FailedRead } from '@/components/molecules/FailedRead';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { Accordion } from '@/components/molecules/Accordion';
import { NoResult } from '@/components/molecules/NoResult';
import { t } from '@/services/translation';
import type { ChosenReason } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { sizes } from '@/theme/metrics';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { ConsultationReasonLabel } from './ConsultationReasonLabel';
import { groupReasons, isForKnownPatients, type ReasonGroup } from './reasons';
import { styleListItem } from './styleListItem';
import { useReasons } from './useReasons';

/** Chooses why the patient consults, and whether at the practice or by video. */
export function ReasonPicker({ item, tunnelData, onValidate }: TunnelPickerProps) {
  const { reasons, isLoading, failure, retry } = useReasons(item, tunnelData);
  const selected = tunnelData.consultationReason;
  const groups = groupReasons(reasons);
  const holdsSelected = ({ reasons: members }: ReasonGroup) => members.some(({ id }) => id === selected.id);
  const [opened, setOpened] = useState(() => (selected.id ? groups.findIndex(holdsSelected) : -1));

  if (failure) return <FailedRead failure={failure} onRetry={retry} testID="ReasonPicker" />;
  if (isLoading) return <Loading size="large" color={colors.primary} />;
  if (groups.length === 0) return <NoResult displayMessage={t('NO_CONSULTATION_REASON_PRDV')} />;

  const renderReasons = (group: ReasonGroup) =>
    group.reasons.map((reason, index) => (
      <ConsultationReasonLabel
        key={reason.id ?? index}
        item={reason}
        index={index}
        selected={selected}
        testID={`ConsultationReason/${index}`}
        analyticsID="PressConsultationReason"
        onPress={(chosen: ChosenReason) =>
          onValidate({ ...chosen, name: chosen.name ?? '', date: Date.now() })
        }
      />
    ));
  const [onlyGroup, secondGroup] = groups;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text pageTitle style={styles.title}>
        {t('SELECT_YOUR_CONSULTATION_REASON')}
      </Text>
      {onlyGroup && !secondGroup
        ? renderReasons(onlyGroup)
        : groups.map((group, index) => (
            <ReasonSection
              key={group.title}
              title={group.title}
              index={index}
              isOpen={opened === index}
              onToggle={(isOpen) => setOpened(isOpen ? index : -1)}
            >
              {renderReasons(group)}
            </ReasonSection>
          ))}
      {reasons.some(isForKnownPatients) ? (
        <Text style={styles.legend}>{`* ${t('LIMITED_TO_PATIENT')}`}</Text>
      ) : null}
    </ScrollView>
  );
}

interface ReasonSectionProps {
  title: string;
  index: number;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
  children: ReactNode;
}

const ReasonSection = ({ title, index, isOpen, onToggle, children }: ReasonSectionProps) => (
  <Accordion
    testID={`ConsultationReasonGroup/${index}`}
    analyticsID="PressGroupConsultationReason"
    accessibilityLabel={title}
    isOpen={isOpen}
    onToggle={onToggle}
    header={
      <View style={[styleListItem.listItemBlockWithShadow, styles.group]}>
        <Text style={styles.groupTitle}>{title}</Text>
        <Icon name={isOpen ? 'arrow-up' : 'arrow-down'} size={20} color={colors.primary} />
      </View>
    }
  >
    <View style={styles.members}>{children}</View>
  </Accordion>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  title: { paddingVertical: 20 },
  group: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    paddingHorizontal: 14,
  },
  groupTitle: { flexShrink: 1, fontSize: sizes.font, fontFamily: fonts.semiBold, color: colors.primary },
  // The panel cuts what reaches out of it, shadows too.
  members: { paddingHorizontal: 4, paddingTop: 2, paddingBottom: 6 },
  legend: {
    textAlign: 'right',
    fontFamily: fonts.italic,
    fontSize: sizes.smallFont,
    color: colors.txtDarkGrey,
  },
});
