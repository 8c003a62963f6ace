import { LoadingOverlay } from '@/components/atoms/LoadingOverlay';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useAuth } from '@/hooks/useAuth';
import { useDeepLink } from '@/hooks/useDeepLink';
import { useLogin } from '@/hooks/useLogin';
import { later } from '@/navigation/later';
import { navigation } from '@/navigation/navigation';
import { searchActions } from '@/store/slices/mainSearch';
import { HomePatient } from './HomePatient';
import { useHomeData } from './useHomeData';

const HomeServices = later('HomeServices');

/** The home with what it reads and watches. */
export function HomePatientContainer() {
  const dispatch = useAppDispatch();
  const [, isLoggedIn, , user] = useLogin();
  const isRestarting = useAppSelector((state) => state.global.isRestarting);
  useDeepLink();
  useAuth();
  useHomeData(isLoggedIn);

  if (isRestarting) return <LoadingOverlay />;
  return (
    <>
      <HomeServices />
      <HomePatient
        isLoggedIn={isLoggedIn}
        isDemo={user?.userPatientInformation?.isDemo === true}
        onSearchPress={() => {
          dispatch(searchActions.entity.resetAll());
          navigation.navigate('main_search.search');
        }}
      />
    </>
  );
}
