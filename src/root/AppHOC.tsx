import { ProviderHOC } from './ProviderHOC';

/** The root component. */
export const AppHOC = () => <ProviderHOC />;
