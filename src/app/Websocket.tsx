import { useEffect } from 'react';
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

  useEffect(() => {
    if (token) {
      dispatch(websocketActions.authenticate());
      dispatch(websocketActions.join(`documents_${userId}`));
    } else {
      dispatch(websocketActions.logout());
    }
    // The id changes only together with the token.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isActive, token, dispatch]);

  return null;
}
