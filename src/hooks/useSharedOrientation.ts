import { useEffect } from 'react';
import { screenOrientation } from '@/platform/orientation';
import { setAnythingInGlobalReducer } from '@/store/slices/globalActions';
import { useAppDispatch } from './store';

/** Keeps the screen upright, and mirrors the device's orientation into the store. The app root mounts it once. */
export function useSharedOrientation(): void {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const write = (orientation: string) => dispatch(setAnythingInGlobalReducer('orientation', orientation));
    screenOrientation.lockToPortrait();
    write('PORTRAIT');
    return screenOrientation.listen(write);
  }, [dispatch]);
}
