import { parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/mobile';
import { useMemo, useRef } from 'react';
import { useAppSelector } from '@/hooks/store';
import { userGetConnected } from '@/models/session';
import { messageError, messageSuccess, openSheet } from '@/services/messages';
import { t } from '@/services/translation';
import { PhoneCodeValidation } from '../registration/PhoneCodeValidation';
import { AccountPage } from '../shared/AccountPage';
import { useStepBack } from '../shared/useStepBack';
import { FormPatChangePhone, type PhoneChange } from './FormPatChangePhone';

const readNumber = (phoneNumber = '', country?: string) =>
  parsePhoneNumberFromString(phoneNumber, country as CountryCode | undefined);

/** Changes the account's phone number, which a code sent to the new number confirms. */
export function ChangePhoneNumber() {
  const stepBack = useStepBack();
  const user = useAppSelector((state) => state.users.item);
  const initialValues = useMemo(() => ({ phoneNumber: user?.phoneNumber }), [user]);
  const isOpening = useRef(false);

  const handleValidate = () => {
    messageSuccess('Votre numéro de téléphone a bien été mis à jour.');
    userGetConnected();
    stepBack();
  };

  const handleSubmit = ({ phoneNumber, country }: PhoneChange) => {
    const stored = readNumber(user?.phoneNumber, user?.phoneCountry ?? country);
    if (stored && readNumber(phoneNumber, country)?.isEqual(stored)) {
      messageError(t('ERROR_SAME_PHONENUMBER'));
      return;
    }
    // A second sheet would ask the server for a second code.
    if (isOpening.current) return;
    isOpening.current = true;
    setTimeout(() => {
      isOpening.current = false;
      const finish = () => {
        closeSheet();
        handleValidate();
      };
      const closeSheet = openSheet({
        snapPoints: ['80%'],
        content: (
          <PhoneCodeValidation
            newPhoneNumber={phoneNumber}
            country={country}
            onValidate={finish}
            onRefused={() => closeSheet()}
          />
        ),
      });
    }, 150);
  };

  return (
    <AccountPage>
      <FormPatChangePhone handleSubmit={handleSubmit} initialValues={initialValues} />
    </AccountPage>
  );
}
