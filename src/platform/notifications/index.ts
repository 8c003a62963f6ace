import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type NotificationResponse,
} from 'expo-notifications';
import type { Notifications } from './types';

/** The platform's own fields: Android hands them over as data, iOS leaves them in the message as it came. */
function addressOf({ notification }: NotificationResponse): unknown {
  const { content, trigger } = notification.request;
  const message = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return content.data?.url ?? message?.url;
}

export const notifications: Notifications = {
  onOpened(open) {
    const follow = (response: NotificationResponse | null) => {
      const address = response && addressOf(response);
      // The library would hand it over again whenever somebody starts to listen.
      clearLastNotificationResponse();
      if (typeof address === 'string' && address) open(address);
    };
    follow(getLastNotificationResponse());
    const subscription = addNotificationResponseReceivedListener(follow);
    return () => subscription.remove();
  },
};
