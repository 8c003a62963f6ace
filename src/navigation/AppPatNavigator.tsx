import React, { lazy, Suspense } from 'react';
import { getEnv } from '@/config/getEnv';
import { accountRootRoutes } from '@/features/account/accountRoutes';
import { ManualAddressForm } from '@/forms/screens/ManualAddressForm';
import { SearchList } from '@/forms/screens/SearchList';
import { GALLERY, MODAL_ADDRESS_MANUAL_FORM, MODAL_SEARCH_LIST } from './routes';
import { createStack, header, type RouteRow } from './stacks';
import { TabNavigator } from './TabNavigator';

/** Above the tabs, whichever tab is showing. */
const routes: RouteRow[] = [
  { name: 'Main', component: TabNavigator, options: header.none },
  { name: MODAL_SEARCH_LIST, component: SearchList, options: header.none },
  { name: MODAL_ADDRESS_MANUAL_FORM, component: ManualAddressForm, options: header.none },
  ...accountRootRoutes,
];

const LazyGallery = lazy(async () => {
  const { GalleryScreen } = await import('@/features/gallery/GalleryScreen');
  return { default: GalleryScreen };
});
const Gallery = () => (
  <Suspense>
    <LazyGallery />
  </Suspense>
);

/** The kit's gallery is a tool of ours, not a screen of the app: patients never load it. */
const developerRoutes: RouteRow[] = [{ name: GALLERY, component: Gallery, options: header.plain('Galerie') }];

/** They rise like modal screens, yet stay in the app's own window: dialogs and sheets lie above them. */
export const AppPatNavigator = createStack([...routes, ...(getEnv('IS_DEV') ? developerRoutes : [])], {
  animation: 'slide_from_bottom',
});
