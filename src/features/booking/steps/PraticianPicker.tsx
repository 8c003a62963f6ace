import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Loading } from '@/components/atoms/Loading';
import { FailedRead } from '@/components/molecules/FailedRead';
import { useListRead } from '@/hooks/useListRead';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FlatListEntities } from '@/components/entity/closest/FlatListEntities';
import { NoResult } from '@/components/molecules/NoResult';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { trackEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { setTunnelData } from '@/store/slices/tunnelActions';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { offeredPractitioners, placeQuery } from './sites';
import { styleListItem } from './styleListItem';

/** Chooses a practitioner of the site, or leaves the choice open. */
export function PraticianPicker({ tunnelData, onValidate }: TunnelPickerProps) {
  const dispatch = useAppDispatch();
  const query = placeQuery(tunnelData.center.center?.id, tunnelData);
  const {
    items: cards,
    isLoading,
    failure,
    retry,
  } = useListRead<CardHcd>(patActions.practitionersActions, query);
  const { isBookable, offered } = offeredPractitioners(cards, tunnelData.consultationReason.selectedType);

  // The tunnel takes both flags back at every answer here, so they follow it.
  const answer = (practitioner: AnyRecord, { isNoPratPref = false, isPratInvisible = false } = {}) => {
    onValidate(practitioner);
    if (isNoPratPref) dispatch(setTunnelData('isNoPratPref', true));
    dispatch(setTunnelData('isPratInvisible', isPratInvisible));
  };

  if (failure) return <FailedRead failure={failure} onRetry={retry} testID="PraticianPicker" />;
  if (isLoading) return <Loading size="large" color={colors.primary} />;
  if (!isBookable) return <NoResult displayMessage={t('NO_PRAT_PRDV_CENTER')} />;
  return (
    <View style={styles.page}>
      <Text pageTitle style={styles.title}>
        {t('PICK_A_PRAT')}
      </Text>
      {offered.length === 0 ? (
        <View style={styles.assigned}>
          <Text center style={styles.text}>
            {t('SELECTED_BY_CENTER')}
          </Text>
          <Button2
            testID="PraticianPicker/Next"
            text={t('NEXT')}
            style={styles.next}
            onPress={() => answer({}, { isPratInvisible: true })}
          />
        </View>
      ) : (
        <FlatListEntities
          data={offered}
          onItemPress={(card) => {
            trackEvent('SelectPractitioner');
            answer(card);
          }}
          headerComponent={
            offered.length > 1 ? (
              <TouchableOpacity
                testID="PraticianPicker/NoPreference"
                analyticsID="SelectNoPreferencePrat"
                onPress={() => answer({}, { isNoPratPref: true })}
                style={[
                  styleListItem.listItemBlockWithShadow,
                  styles.anybody,
                  tunnelData.isNoPratPref && styleListItem.selected,
                ]}
              >
                <Icon name="question-circle" type="FontAwesome" size={40} color={colors.grey} />
                <Text style={styles.text}>{t('NO_PREF_BUTTON')}</Text>
              </TouchableOpacity>
            ) : null
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingVertical: 16 },
  assigned: { alignItems: 'center', gap: 24, padding: 24 },
  next: { paddingHorizontal: 40 },
  anybody: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  text: { flexShrink: 1, fontSize: sizes.font, color: colors.txtDarkGrey },
});
