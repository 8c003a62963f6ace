import { FormSharedForgetPassword } from './FormSharedForgetPassword';

/** The screen of the forgotten password. */
export const ForgotPassword = () => <FormSharedForgetPassword />;
