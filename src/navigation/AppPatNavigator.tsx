import { createStack } from './stacks';
import { TabNavigator } from './TabNavigator';

/** The outermost stack. Its screens rise like modal ones, yet stay in the app's own window: dialogs and sheets lie above them. */
export const AppPatNavigator = createStack(
  'root',
  { Main: TabNavigator },
  { animation: 'slide_from_bottom' },
);
