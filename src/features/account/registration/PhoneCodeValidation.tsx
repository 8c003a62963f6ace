import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setCurrentUser, userGetConnected } from '@/models/session';
import { navigation } from '@/navigation/navigation';
import { REGISTER_FINAL } from '@/navigation/routes';
import { errorCatalog } from '@/services/errorCatalog';
import { messageError } from '@/services/messages';
import { onError } from '@/services/monitoring';
import { stripNonNumeric } from '@/services/strings';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';
import { serialActions } from '@core/serial/serialActions';
import type { RequestFailure } from '@core/types';
import { AccountPage } from '../shared/AccountPage';
import type { NewPhoneNumber } from './FormPatSendCodeToNewPhoneNumber';
import { NewCodeDialog } from './NewCodeDialog';
import { PinCodeInput, type PinCodeInputHandle } from './PinCodeInput';
import { RegistrationHelp } from './RegistrationHelp';

export interface PhoneCodeValidationProps {
  /** The number that the account changes to. Without one, the registration's own number is confirmed. */
  newPhoneNumber?: string;
  /** The new number's country, such as "FR". */
  country?: string;
  onValidate?: () => void;
  /** Asks for a new code at once. */
  sendCode?: boolean;
  /** As a step of the registration, it hands this on to the last one. */
  route?: { params?: { doNotRedirectHome?: boolean } };
}

const withoutBlanks = (phoneNumber = '') => phoneNumber.replace(/\s/g, '');

const requestCodeFor = ({ phoneNumber, country }: Partial<NewPhoneNumber>) =>
  patActions.phoneRequests.create({ newPhoneNumber: withoutBlanks(phoneNumber), country });

const reportRefusedNumber = (failure: RequestFailure) => {
  if (failure.code === 'USER_ALREADY_EXISTS') messageError(t('PHONE_NUMBER_USER_ALREADY_EXISTS'));
  else onError(failure, errorCatalog.AUTH.CHANGE_PHONE_NUMBER);
};

/** Confirms a phone number by the code sent to it: as a step of the registration, or in a sheet when the number changes. */
export function PhoneCodeValidation({
  newPhoneNumber,
  country,
  onValidate,
  sendCode = false,
  route,
}: PhoneCodeValidationProps) {
  const dispatch = useAppDispatch();
  const ownNumber = useAppSelector((state) => state.users.item?.phoneNumber);
  const [shownNumber, setShownNumber] = useState(newPhoneNumber ?? ownNumber ?? '');
  const [code, setCode] = useState('');
  const [isRefused, setRefused] = useState(false);
  const [isSending, setSending] = useState(sendCode);
  const [isDialogOpen, setDialogOpen] = useState(false);
  const cells = useRef<PinCodeInputHandle>(null);

  const requestNewCode = (newNumber?: NewPhoneNumber) => {
    const request = newNumber ? requestCodeFor(newNumber) : patActions.resendConfirmationsActions.create();
    request.onError = (failure) => onError(failure, errorCatalog.AUTH.RESENT_CONFIRMATION);
    setTimeout(() => setSending(false), 2000);
    dispatch(
      serialActions.serial([
        () => request,
        () => {
          if (newNumber) setShownNumber(newNumber.phoneNumber);
        },
      ]),
    );
  };

  const sendNewCode = (newNumber?: NewPhoneNumber) => {
    setSending(true);
    setDialogOpen(false);
    requestNewCode(newNumber);
  };

  const begin = useEffectEvent(() => {
    if (sendCode) requestNewCode();
    if (!newPhoneNumber) return undefined;
    const request = requestCodeFor({ phoneNumber: newPhoneNumber, country });
    request.onError = reportRefusedNumber;
    return setTimeout(() => dispatch(request), 500);
  });
  useEffect(() => {
    const start = begin();
    return () => clearTimeout(start);
  }, []);

  const checkCode = (entered: string) => {
    Keyboard.dismiss();
    const request = patActions.confirmationsActions.create({ code: entered });
    request.onError = () => {
      setRefused(true);
      setCode('');
      cells.current?.shake();
    };
    const finish = ({ confirmations, users }: RootState) => {
      if (users.item && confirmations.items[0]?.isConfirmed === true) {
        setCurrentUser({ ...users.item, isConfirmed: true });
      }
      onValidate?.();
      if (newPhoneNumber) return;
      const { doNotRedirectHome } = route?.params ?? {};
      setTimeout(() => navigation.navigate(REGISTER_FINAL, { doNotRedirectHome }), 200);
    };
    dispatch(serialActions.serial([() => request, () => userGetConnected(), finish]));
  };

  const content = (
    <>
      <Text center style={styles.title}>
        {t('enter_code_received_by_phone_at')}
      </Text>
      <Text center bold style={styles.phoneNumber}>
        {shownNumber}
      </Text>
      <PinCodeInput
        ref={cells}
        label={`${t('enter_code_received_by_phone_at')} ${shownNumber}`}
        value={code}
        onTextChange={(text) => {
          setRefused(false);
          setCode(stripNonNumeric(text));
        }}
        onFulfill={checkCode}
      />
      {isSending ? <Spinner color={colors.primary} style={styles.spinner} /> : null}
      {isRefused ? (
        <Text red bold center accessibilityRole="alert">
          {t('send_verification_code_error')}
        </Text>
      ) : null}
      <Text center style={styles.newCode} onPress={() => setDialogOpen(true)}>
        {t('send_a_new_code')}
      </Text>
      <NewCodeDialog isOpen={isDialogOpen} phoneNumber={shownNumber} onSend={sendNewCode} />
      <RegistrationHelp />
    </>
  );
  return newPhoneNumber ? <View style={styles.sheet}>{content}</View> : <AccountPage>{content}</AccountPage>;
}

const styles = StyleSheet.create({
  sheet: { padding: 24 },
  title: { fontFamily: fonts.semiBold, fontSize: normalize(15), color: colors.txtBlack },
  phoneNumber: { marginTop: 8, fontSize: normalize(15), color: colors.txtBlack },
  spinner: { marginBottom: 12 },
  newCode: { alignSelf: 'center', lineHeight: TOUCH_TARGET, color: colors.txtDarkGrey },
});
