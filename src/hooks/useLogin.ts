import { navigation } from '@/navigation/navigation';
import { LOGIN } from '@/navigation/routes';
import { useAppSelector } from './store';

/** [asks for a login when nobody is signed in, whether somebody is, the token, the account] */
export function useLogin() {
  const user = useAppSelector((state) => state.users.item);
  // Right after a login the slice holds the server's record for a moment, which is no account yet.
  const isLoggedIn = Boolean(user?.isLoggedIn?.());

  const requireLogin = () => {
    if (!isLoggedIn) setTimeout(() => navigation.navigate(LOGIN), 200);
  };
  return [requireLogin, isLoggedIn, user?.token, user] as const;
}
