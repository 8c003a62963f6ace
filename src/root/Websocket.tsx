import { useEffect, useEffectEvent } from 'react';
import { websocketActions } from '@core/websocket/websocketActions';
import { getEnv } from '@/config/getEnv';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { getApplicationTypeForBackend } from '@/services/device';

/** Keeps the live connection in step with the signed-in user and the foreground. Draws nothing. */
export function Websocket() {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.users.item?.token ?? false);
  const userId = useAppSelector((state) => state.users.item?.id ?? false);
  const { isActive } = useAppState();

  useEffect(() => {
    if (token && isActive) {
      dispatch(websocketActions.connect(getEnv('WEBSOCKET_CLIENT_TYPE'), getApplicationTypeForBackend()));
    }
  }, [token, isActive, dispatch]);

  const introduce = useEffectEvent((login: string | false, _isActive: boolean) => {
    if (login) {
      dispatch(websocketActions.authenticate());
      dispatch(websocketActions.join(`documents_${userId}`));
    } else {
      dispatch(websocketActions.logout());
    }
  });
  // Also at each return to the foreground: the server may have forgotten the connection meanwhile.
  useEffect(() => introduce(token, isActive), [token, isActive]);

  return null;
}
