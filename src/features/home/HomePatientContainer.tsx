import { useEffect } from 'react';
import { LoadingOverlay } from '@/components/atoms/LoadingOverlay';
import { useAppSelector } from '@/hooks/store';
import { useAuth } from '@/hooks/useAuth';
import { useDeepLink } from '@/hooks/useDeepLink';
import { useLogin } from '@/hooks/useLogin';
import { later } from '@/navigation/later';
import { navigation } from '@/navigation/navigation';
import { errorsHandleCrash } from '@/services/monitoring';
import { HomePatient } from './HomePatient';
import { useHomeData } from './useHomeData';
import { Walkthrough } from './Walkthrough';

const HomeServices = later('HomeServices');

/** The first screen: the introduction on a new installation, then the home. */
export function HomePatientContainer() {
  const [, isLoggedIn, , user] = useLogin();
  const { firstLaunch, isRestarting } = useAppSelector((state) => state.global);
  useDeepLink();
  useAuth();
  useHomeData(isLoggedIn);
  useEffect(errorsHandleCrash, []);

  if (firstLaunch) return <Walkthrough />;
  if (isRestarting) return <LoadingOverlay />;
  return (
    <>
      <HomeServices />
      <HomePatient
        isLoggedIn={isLoggedIn}
        isDemo={user?.userPatientInformation?.isDemo === true}
        onSearchPress={() => navigation.navigate('main_search')}
      />
    </>
  );
}
