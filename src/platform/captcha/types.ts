/** What the challenge says besides a response token: given up, run out (also later, when the token lies unused), failed. */
export const captchaFailures = ['cancel', 'expired', 'error'] as const;

export interface CaptchaProps {
  /** The service's key of this deployment. Without one a stand-in shows, whose token only the sandbox takes. */
  siteKey: string;
  /** Whether the challenge shows. */
  isOpen: boolean;
  /** Gets the response token or one of `captchaFailures`. */
  onMessage: (message: string) => void;
}
