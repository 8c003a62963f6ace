/*
 * Keeps the screen lit under a tag of each component's own, so one letting go doesn't end
 * another's hold.
 */
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useId } from 'react';
import type { UseKeepAwake } from './types';

export const useKeepAwake: UseKeepAwake = (isActive = true) => {
  const tag = useId();
  useEffect(() => {
    if (!isActive) return undefined;
    activateKeepAwakeAsync(tag).catch(() => {});
    return () => void deactivateKeepAwake(tag).catch(() => {});
  }, [isActive, tag]);
};
