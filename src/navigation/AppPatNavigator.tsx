import { getEnv } from '@/config/getEnv';
import { accountRootRoutes } from '@/features/account/accountRoutes';
import { GALLERY, MODAL_ADDRESS_MANUAL_FORM, MODAL_SEARCH_LIST } from './routes';
import { createStack, header, type RouteRow } from './stacks';
import { TabNavigator } from './TabNavigator';

/** Above the tabs, whichever tab is showing. */
const routes: RouteRow[] = [
  { name: 'Main', component: TabNavigator, options: header.none },
  { name: MODAL_SEARCH_LIST, later: 'SearchList', options: header.none },
  { name: MODAL_ADDRESS_MANUAL_FORM, later: 'ManualAddressForm', options: header.none },
  ...accountRootRoutes,
];

/** The kit's gallery is a tool of ours, not a screen of the app. */
const developerRoutes: RouteRow[] = [
  { name: GALLERY, later: 'GalleryScreen', options: header.plain('Galerie') },
];

/** They rise like modal screens, yet stay in the app's own window: dialogs and sheets lie above them. */
export const AppPatNavigator = createStack([...routes, ...(getEnv('IS_DEV') ? developerRoutes : [])], {
  animation: 'slide_from_bottom',
});
