import type { AnyRecord } from '../core/types';
import { internationalPhone, sendSmsCode } from './auth';
import { anything, day, filled, flag, id, nullable, oneOf, optional, phone, record, text } from './checks';
import { followsNobody } from './data/careTeams';
import { refuse } from './refusal';
import { found, listOf, type Call, type Routes } from './route';

const MAIL_LINK_TIME = 30 * 60_000;

const profilesOf = ({ account }: Call): AnyRecord[] =>
  account.record.userPatientInformation.userPatientProfiles;

export const profileOf = (call: Call, id: unknown): AnyRecord =>
  found(
    profilesOf(call).find((profile) => profile.id === id),
    `profile ${id}`,
  );

/** As appointments and video sessions name the patient, whose profile may be gone since. */
export const patientOf = (call: Call, profileId: unknown): AnyRecord => ({
  ...profilesOf(call).find(({ id }) => id === profileId),
  mobilePhoneNumber: call.account.record.phoneNumber,
  email: call.account.record.username,
});

const profileBody = record({
  id: nullable(id),
  sex: oneOf('F', 'M', 'U'),
  firstName: filled,
  lastName: filled,
  birthDate: day,
  healthId: optional(text),
  address: nullable(anything),
  isCmu: flag,
  isAld: flag,
});

const same = (a: unknown, b: unknown) => String(a).toLowerCase() === String(b).toLowerCase();

function refuseTwin(call: Call, person: AnyRecord) {
  const keys = ['firstName', 'lastName', 'birthDate'];
  const hasTwin = profilesOf(call).some(
    (other) => other.id !== person.id && keys.every((key) => same(other[key], person[key])),
  );
  if (hasTwin) refuse(409, 'PROFILE_ALREADY_EXISTS', 'This person has a profile already');
}

export const accountRoutes: Routes = {
  'GET pat/users/me': {
    needs: 'patient',
    query: listOf(),
    answer: ({ account }) => account.record,
  },

  'POST pat/confirmations': {
    needs: 'patient',
    body: record({ code: filled }),
    answer({ account, body }) {
      if (!account.smsCode || body.code !== account.smsCode) refuse(400, 'WRONG_CODE', 'The code is wrong');
      Object.assign(account.record, account.newPhone, { isConfirmed: true });
      account.newPhone = undefined;
      account.smsCode = undefined;
      return { isConfirmed: true };
    },
  },

  'POST pat/resend-confirmations': {
    needs: 'patient',
    version: '2.0.0',
    answer: ({ platform, account }) =>
      sendSmsCode(platform, account, account.newPhone?.phoneNumber ?? account.record.phoneNumber),
  },

  'POST pat/phone-requests': {
    needs: 'patient',
    body: record({ newPhoneNumber: phone, country: filled }),
    answer({ platform, state, account, body }) {
      const phoneNumber = internationalPhone(body.newPhoneNumber);
      if (state.accounts.some(({ record }) => record.phoneNumber === phoneNumber)) {
        refuse(409, 'USER_ALREADY_EXISTS', 'This phone number is already in use');
      }
      account.newPhone = { phoneNumber, phoneCountry: body.country };
      sendSmsCode(platform, account, phoneNumber);
    },
  },

  'POST pat/account/profile/change-email': {
    needs: 'patient',
    body: record({ newEmailAddress: filled, userPassword: filled }),
    answer({ platform, state, account, body }) {
      const username = String(body.newEmailAddress).trim().toLowerCase();
      if (account.password !== body.userPassword) refuse(400, 'BAD_CREDENTIALS', 'The password is wrong');
      if (!username.includes('@')) refuse(400, 'BAD_REQUEST', 'Email address Invalid');
      if (state.accounts.some(({ record }) => record.username === username)) {
        refuse(409, 'EMAIL_ALREADY_EXISTS', 'This e-mail is already in use');
      }
      const code = `mail${state.nextId()}`;
      account.newEmail = { code, username, expires: Date.now() + MAIL_LINK_TIME };
      const link = `change-email-confirmation?validation=${code}&userId=${account.record.id}`;
      platform.send({
        kind: 'mail',
        to: username,
        code: link,
        text: `Confirmez votre nouvelle adresse : ${link}`,
      });
    },
  },

  'POST pat-public/email-confirmation': {
    body: record({ confirmationCode: filled, userId: id }),
    answer({ state, body }) {
      const account = state.accounts.find(({ record }) => record.id === body.userId);
      const change = account?.newEmail;
      if (!change || change.code !== body.confirmationCode || change.expires < Date.now()) {
        return refuse(400, 'WRONG_CODE', 'The link is wrong or too old');
      }
      account.record.username = change.username;
      account.newEmail = undefined;
      return {};
    },
  },

  'POST pat/delete-user-requests': {
    needs: 'session',
    body: record({ password: filled }),
    answer({ state, account, body }) {
      if (account.password !== body.password)
        refuse(400, 'BAD_CREDENTIALS', 'Le mot de passe est incorrect.');
      state.accounts = state.accounts.filter((other) => other !== account);
    },
  },

  'POST pat/device-tokens': {
    needs: 'patient',
    body: record({ deviceToken: filled }),
    answer({ state, account, body }) {
      account.record.deviceTokens = [...new Set([...account.record.deviceTokens, body.deviceToken])];
      return { id: state.nextId(), deviceToken: body.deviceToken };
    },
  },
  'DELETE pat/device-tokens/:token': {
    needs: 'patient',
    answer({ account, params }) {
      account.record.deviceTokens = account.record.deviceTokens.filter(
        (token: string) => token !== params.token,
      );
    },
  },

  'POST pat/profiles': {
    needs: 'patient',
    body: profileBody,
    answer(call) {
      refuseTwin(call, call.body);
      const profiles = profilesOf(call);
      const own = { id: call.state.nextId(), isDefault: profiles.length === 0 };
      const profile = { ...followsNobody(), ...call.body, ...own };
      profiles.push(profile);
      return profile;
    },
  },
  'PUT pat/profiles/:id': {
    needs: 'patient',
    body: profileBody,
    answer(call) {
      const profile = profileOf(call, call.params.id);
      if (call.body.id !== profile.id) refuse(400, 'BAD_REQUEST', 'body.id must be the id of the path');
      refuseTwin(call, call.body);
      return Object.assign(profile, call.body);
    },
  },
  'DELETE pat/profiles/:id': {
    needs: 'patient',
    answer(call) {
      const profile = profileOf(call, call.params.id);
      if (profile.isDefault) refuse(400, 'BAD_REQUEST', 'The main profile goes with its account');
      const hasAppointment = call.state.appointments.some(
        ({ record }) =>
          record.profileId === profile.id &&
          record.appointmentStatus === 'NONE' &&
          Date.parse(record.endDate) > Date.now(),
      );
      if (hasAppointment) refuse(400, 'INCORRECT_REQUEST_PARAMS', 'This person has an appointment');
      const profiles = profilesOf(call);
      profiles.splice(profiles.indexOf(profile), 1);
    },
  },
};
