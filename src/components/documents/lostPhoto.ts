import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { navigation } from '@/navigation/navigation';
import type { DocumentUploadParams } from '@/navigation/routeParams';
import { DOCUMENTS_UPLOAD_MODAL } from '@/navigation/routes';
import { filePicker } from '@/platform/filePicker';
import { persistStorage } from '@/platform/storage';
import { isPlatformAndroid } from '@/services/device';
import type { RootState } from '@/store/types';

const KEY = 'openUpload';

/** Notes what an open form sends its document to: Android may end the app while its camera is in front. */
export function useNotedUpload(params: DocumentUploadParams): void {
  const { getState } = useStore<RootState>();
  const note = useEffectEvent(async () =>
    persistStorage.setItem(KEY, JSON.stringify({ userId: getState().users.item?.id, params })),
  );
  useEffect(() => {
    if (!isPlatformAndroid()) return undefined;
    const noted = note().catch(() => {});
    return () => void noted.then(() => persistStorage.removeItem(KEY)).catch(() => {});
  }, []);
}

/** Opens the form again whose photo the app did not live to see, and puts the photo into it. */
export function useLostPhoto(isLoggedIn: boolean): void {
  const { getState } = useStore<RootState>();
  useEffect(() => {
    if (!isLoggedIn) return;
    const find = async () => {
      const file = await filePicker.takeLostPhoto();
      const { userId, params } = JSON.parse((await persistStorage.getItem(KEY)) ?? '{}');
      if (!userId) return;
      await persistStorage.removeItem(KEY);
      // Whoever signs in next has nothing to do with it.
      if (file && userId === getState().users.item?.id)
        navigation.navigate(DOCUMENTS_UPLOAD_MODAL, { ...params, file });
    };
    find().catch(() => {});
  }, [getState, isLoggedIn]);
}
