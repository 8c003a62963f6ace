import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { NoResult } from '@/components/molecules/NoResult';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import { NewFlatListEntities } from '../list/NewFlatListEntities';
import { HomeEmtyListItem } from './HomeEmtyListItem';
import type { useQueryMedicalTeam } from './useQueryMedicalTeam';

export interface MedicalTeamListProps {
  medicalTeamQuery?: Partial<ReturnType<typeof useQueryMedicalTeam>>;
  /** Opens the member's page when absent. */
  onItemPress?: (item: CardHcd) => void;
  withTitleMedicalTeam?: boolean;
  styleTitleMedicalTeam?: StyleProp<TextStyle>;
  footerComponent?: ReactElement;
  /** An empty team is an invitation to add somebody. */
  isHome?: boolean;
  onNavigation?: () => void;
}

/** The care team: practitioners, then centres. */
export function MedicalTeamList({
  medicalTeamQuery = {},
  onItemPress,
  withTitleMedicalTeam = false,
  styleTitleMedicalTeam,
  footerComponent,
  isHome = false,
  onNavigation,
}: MedicalTeamListProps) {
  const { data, error, isLoading, refetch } = medicalTeamQuery;
  const { practitioners = [], centers = [], pharmacies = [] } = data ?? {};
  const members = [...practitioners, ...centers];
  if (isHome && data && members.length + pharmacies.length === 0) {
    return <HomeEmtyListItem text={t('HOME_EMPTY_MEDTEAM')} onPress={onNavigation} />;
  }
  const problem = error ? <FailedRead failure={error} onRetry={() => void refetch?.()} /> : null;
  return (
    <View style={styles.column}>
      {withTitleMedicalTeam && members.length > 0 ? (
        <Text accessibilityRole="header" style={styleTitleMedicalTeam}>
          {t('HOME_MEDICAL_TEAM')}
        </Text>
      ) : null}
      <NewFlatListEntities
        data={members}
        isLoading={isLoading}
        handleItemPress={onItemPress}
        headerComponent={members.length > 0 ? problem : null}
        emptyComponent={problem ?? <NoResult displayMessage={t('no_medical_team')} />}
        propsFlatList={{ isMedicalTeam: true, ListFooterComponent: footerComponent }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { flex: 1, paddingVertical: 5 } });
