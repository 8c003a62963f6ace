import { CommonActions, StackActions } from '@react-navigation/native';
import { AppConstants } from '@/models/constants/appConstants';
import { NavigationRef } from '@/services/handles';
import { DOCUMENT_UPLOAD, HOME } from './routes';

type Params = object;

/** "tlc.tlc_tunnel" is the screen "tlc_tunnel" inside the navigator of the route "tlc". */
function resolve(name: string, params?: Params): [route: string, params?: Params] {
  const [route = '', screen] = name.split('.');
  // `pop` goes back to that screen when its navigator already holds it, as for a plain name.
  return screen === undefined ? [route, params] : [route, { screen, params, pop: true }];
}

/** Before the container is drawn there is nowhere to go: nothing happens. */
function dispatch(action: Parameters<NonNullable<typeof NavigationRef.current>['dispatch']>[0]): void {
  if (NavigationRef.current?.isReady()) NavigationRef.current.dispatch(action);
}

/** The name of the innermost focused route. */
export const getRouteName = (): string | undefined => NavigationRef.current?.getCurrentRoute()?.name;

/** Moves between screens from anywhere: workers, models, timers. */
export const navigation = {
  navigate(name: string, params?: Params): void {
    // Unlike the library's newer `navigate`, this one goes back to a screen that is already open,
    // and finds the tabs from a screen above them.
    dispatch(CommonActions.navigateDeprecated(...resolve(name, params)));
  },
  push(name: string, params?: Params): void {
    dispatch(StackActions.push(...resolve(name, params)));
  },
  pop(count = 1): void {
    dispatch(StackActions.pop(count));
  },
  backToHome(): void {
    navigation.navigate(HOME);
  },
  popAndBackToHome(): void {
    navigation.pop();
    setTimeout(navigation.backToHome, 200);
  },
  popToFirstScreenOfStack(): void {
    dispatch(StackActions.popToTop());
  },
  /** The name goes whole: only a screen of the current stack can take the place of another. */
  replace(name: string, params?: Params): void {
    dispatch(StackActions.replace(name, params));
  },
  setParams(params: Params): void {
    dispatch(CommonActions.setParams(params));
  },
  getRouteName,
};

export const useNavigation = () => ({ ...navigation, navigateToTab: navigation.navigate });

export function navigateToDocumentCreateModal(): void {
  navigation.navigate(DOCUMENT_UPLOAD, { context: AppConstants.DOCUMENT_CONTEXT.CREATE_DOC });
}
