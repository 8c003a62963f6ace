import { useEffect } from 'react';
import { Platform } from 'react-native';
import { useAppDispatch, useAppSelector } from './store';
import { hasGoogleServices } from '@/platform/googleServices';
import { gmsStatusAction } from '@/store/slices/deviceInfo';

/** Finds out once whether the phone can show maps. The app root calls it. */
export function useHasGms(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // A phone that doesn't answer keeps its maps.
    hasGoogleServices().then(
      (hasGms) => dispatch(gmsStatusAction(hasGms)),
      () => {},
    );
  }, [dispatch]);
}

/** Whether maps can be shown: Android draws them with Google's services, which some phones lack. */
export function useIsNotHuawei(): boolean {
  const hasGms = useAppSelector((state) => state.deviceInfo.hasGms);
  return Platform.OS !== 'android' || hasGms;
}
