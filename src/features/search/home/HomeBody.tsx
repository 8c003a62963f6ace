import { StyleSheet, View } from 'react-native';
import { MedicalTeamList } from '@/components/entity/careTeam/MedicalTeamList';
import { useQueryMedicalTeam } from '@/components/entity/careTeam/useQueryMedicalTeam';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppSelector } from '@/hooks/store';
import { useLogin } from '@/hooks/useLogin';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { Coverable } from '../Coverable';
import { handleNavigateToSearchResult } from '../entityKind';
import { RecentSearchFlatList } from '../recents/RecentSearchFlatList';
import { patRecentSearchSelector } from '../selectors';
import { HomeSearchAlgolia } from '../suggestions/HomeSearchAlgolia';
import { CommonSearchFlatList } from './CommonSearchFlatList';

function CareTeam() {
  const medicalTeamQuery = useQueryMedicalTeam();
  return (
    <MedicalTeamList
      medicalTeamQuery={medicalTeamQuery}
      withTitleMedicalTeam
      styleTitleMedicalTeam={styles.title}
      footerComponent={<View style={styles.end} />}
    />
  );
}

/** What lies under the search bar, by how far the search has come. */
export function HomeBody() {
  const [, isLoggedIn] = useLogin();
  const hasText = useAppSelector(({ mainSearch }) => mainSearch.entity.inputValue !== '');
  const isOpen = useAppSelector(({ mainSearch }) => mainSearch.entity.display);
  const recentSearch = useAppSelector(patRecentSearchSelector);
  return (
    <View style={styles.body}>
      {hasText && <HomeSearchAlgolia onPress={handleNavigateToSearchResult} />}
      <Coverable isCovered={hasText}>
        {isOpen ? (
          <>
            <RecentSearchFlatList recentSearch={recentSearch} navigate={handleNavigateToSearchResult} />
            {isLoggedIn && <CareTeam />}
          </>
        ) : (
          <CommonSearchFlatList navigate={handleNavigateToSearchResult} />
        )}
      </Coverable>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  title: { marginLeft: 32, fontSize: normalize(13), fontFamily: fonts.regular },
  end: { height: heightBottomTab },
});
