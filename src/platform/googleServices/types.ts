/** Whether the device has the services that maps need there. */
export type HasGoogleServices = () => Promise<boolean>;
