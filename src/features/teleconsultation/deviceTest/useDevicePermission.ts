import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { permissionRequest, PERMISSIONS_KELVO, refreshPermissions } from '@/services/permissions';
import { resetPermissionStopAsking } from '@/store/slices/permissions';

/** [whether the device may be used, asks for it] */
export function useDevicePermission(id: 'MICRO' | 'CAMERA') {
  const dispatch = useAppDispatch();
  const isGranted = useAppSelector((state) => state.permissions.status[id] === true);
  useEffect(() => void refreshPermissions(), []);

  const handleAskPermissions = async () => {
    // Who once wished not to be asked has just asked for the test.
    dispatch(resetPermissionStopAsking(id));
    const isAsking = await permissionRequest(PERMISSIONS_KELVO[id]);
    // A browser's settings grant it without a word.
    if (!isAsking) await refreshPermissions();
  };
  return [isGranted, handleAskPermissions] as const;
}
