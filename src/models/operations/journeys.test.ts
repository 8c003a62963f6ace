import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AnyAction, AnyRecord, CrudAction } from '@core/types';
import { dynamicConfig } from '@/config/environments';
import type { Appointments } from '@/models/Appointments';
import {
  createToken,
  setCurrentUser,
  subscribePatToWebSocket,
  userGetConnected,
  userLogout,
} from '@/models/session';
import { VideoSession } from '@/models/VideoSession';
import { patActions, sharedActions } from '@/store/resourceActions';
import { setFindTlcSetting, setPractitionerForTlc } from '@/store/slices/globalActions';
import { store } from '@/store/store';
import { runSagaMiddleware } from '@/store/workers';
import { startSandbox, type Sandbox } from '../../../sandbox/server';
import {
  apiAppointmentCreate,
  apiPatUpdateAppointment,
  appointmentsFilter,
  appointmentsGetList,
} from './appointments';
import { getPratListForTlcImmediateAction } from './videoSessions';

// The app's own store and workers before the local platform: every request is checked, encrypted and answered.

vi.setConfig({ testTimeout: 60_000 });

let sandbox: Sandbox;

const state = () => store.getState();
const modal = () => state().overlay.modal as AnyRecord;
const until = (check: () => void) => vi.waitFor(check, 15_000);
const ask = (action: CrudAction) =>
  new Promise<AnyRecord>((onSuccess, onError) =>
    store.dispatch({ ...action, onSuccess, onError } as AnyAction),
  );

async function control(command: string, body?: AnyRecord): Promise<AnyRecord[]> {
  const [method, path] = command.split(' ');
  const answer = await fetch(`${sandbox.url}/_control/${path}`, {
    method,
    body: body && JSON.stringify(body),
  });
  return (await answer.json()) as AnyRecord[];
}

/** The requests for this account since its login, as "POST pat/video-sessions". */
async function requests(): Promise<string[]> {
  const names = (await control('GET journal')).map(({ method, path }) => `${method} ${path.slice(1)}`);
  return names
    .slice(names.indexOf('POST auth/login') + 1)
    .filter((name) => /^[A-Z]+ (pat|auth)\//.test(name));
}

beforeAll(async () => {
  sandbox = await startSandbox({ control: true });
  const { url } = sandbox;
  Object.assign(dynamicConfig.localhost!, { URL: url, URL_NODE: url, WEBSOCKET_URI: url });
  runSagaMiddleware();
});
afterAll(() => sandbox.close());

beforeEach(async () => {
  await control('POST reset');
  await control('POST practitioner', { isAway: true });
  const credentials = { username: 'anna@example.fr', password: 'Secret123!' };
  const login = { ...credentials, type: 'PATIENT', expirationType: 'LONG' };
  setCurrentUser(await ask(sharedActions.usersLoginActions.create(login, { isListDst: false })));
  subscribePatToWebSocket();
});
afterEach(() => new Promise<void>((resolve) => userLogout(resolve)));

describe('an immediate teleconsultation', () => {
  /** Completes the checklist with the first practitioner who is free now. */
  async function choose({ price, cardId }: { price?: number; cardId?: string } = {}) {
    const { items } = await ask(getPratListForTlcImmediateAction({ isReplace: true }));
    const settings = { ...items[0].settings, ...(price && { maxTeleconsultationPrice: price }) };
    const account = state().users.item!;
    store.dispatch(setPractitionerForTlc({ ...items[0], settings }));
    store.dispatch(setFindTlcSetting('patient', account.getDefaultProfile()));
    store.dispatch(setFindTlcSetting('card', cardId ? { id: cardId } : account.getDefaultCard()));
  }

  /** Gives the session to join; none after a failure. */
  const start = () =>
    new Promise<VideoSession | undefined>((resolve) => {
      void new VideoSession().startTlc(resolve, () => resolve(undefined));
    });

  it('is paid once, waited for, followed live and closed', async () => {
    await choose();
    const session = await start();
    expect(session?.isVideoSessionPending()).toBe(true);
    session?.pingTest();
    session?.triggerNexmoCall();

    const findPing = async () =>
      (await control('GET journal')).find(({ method, path }) => method === 'WS' && path === 'message');
    await until(async () => expect(await findPing()).toBeDefined());
    // The session's room was joined before the ping left, so this reaches it.
    await control('POST practitioner', { status: 'STARTED' });
    const stored = () => state().videoSessions.item!;
    await until(() => expect(stored().isVideoSessionStarted()).toBe(true));
    expect(stored().getCallKitUUID()).toBe(session?.getCallKitUUID());

    expect((await start())?.id).toBe(session?.id);
    expect((await requests()).filter((name) => name.startsWith('POST'))).toEqual([
      'POST pat/payment-intents',
      'POST pat/video-sessions',
      'POST pat/nexmo/calls',
    ]);
    const { centerId, practitionerId, patientId } = session!;
    expect((await findPing())?.body).toEqual([
      { room: `videoSessions_${centerId}_${practitionerId}`, body: { action: 'ping', patientId } },
    ]);

    stored().closeTlc();
    await until(() => expect(state().global.findImmediateTlc.patient).toBe(false));
    expect(stored().getStatus()).toBe('PATIENT_FINISHED');
    // The practitioner sends a prescription after the call.
    await until(() => expect(stored().documents).toHaveLength(1));
  });

  it.each([
    ['the card is refused', { cardId: 'pm_sandbox_0002_203108' }, '(code : 14)'],
    [
      'the patient refuses at the bank',
      { cardId: 'pm_sandbox_3155_203108' },
      'merci de choisir une autre carte',
    ],
    ['the price has changed', { price: 20 }, 'Il est passé de 20€ à 30€.'],
  ])('does not begin when %s', async (_, choices, text) => {
    await choose(choices);
    const started = start();
    await until(() => expect(modal()).toHaveProperty('mainTxt'));
    if (modal().dualButton) modal().onClose();
    await until(() => expect(modal().mainTxt).toContain(text));
    modal().onPress();
    expect(await started).toBeUndefined();
    expect(await requests()).not.toContain('POST pat/video-sessions');
  });
});

it('an appointment is booked, moved and read again after a live message', async () => {
  const practitioners = await ask(patActions.practitionersActions.getList({ practitionerId: '2005' }));
  const { professional, center, consultationReasons } = practitioners.items[0];
  const place = {
    practitionerId: professional.practitionerId,
    centerId: center.id,
    consultationReasonId: consultationReasons[0].id,
  };
  const period = { from: new Date().toISOString(), nbDays: 3 };
  const days = await ask(patActions.availabilitiesActions.getList({ ...place, ...period }));
  const [first, second] = days.items.flatMap(({ availabilities }: AnyRecord) => availabilities).slice(-2);
  const datesOf = (slot: AnyRecord) => ({ startDate: slot.startDateTime, endDate: slot.endDateTime });

  const profileId = state().users.item!.getUserProfiles()![0]!.id;
  const booking = { ...place, ...datesOf(first), availabilityId: first.id, type: 'PHYSICAL', profileId };
  const { id } = await new Promise<AnyRecord>((resolve, reject) =>
    apiAppointmentCreate(booking, resolve, () => reject(state().appointments.error)),
  );
  const upcoming = () => appointmentsFilter(state().appointments.items, false);
  const booked = () => upcoming().find((appointment) => appointment.id === id) as Appointments;
  await until(() => expect(upcoming().length).toBeGreaterThan(1));
  expect(booked().startDate.toISOString()).toBe(first.startDateTime);

  await new Promise<void>((resolve, reject) =>
    apiPatUpdateAppointment({ ...booked(), ...datesOf(second) }, undefined, resolve, reject),
  );
  const moved = booked();
  expect(moved.startDate.toISOString()).toBe(second.startDateTime);

  await control('POST push', { message: { resource: 'appointment', action: 'UPDATED', payload: { id } } });
  await until(() => expect(booked()).not.toBe(moved));
  expect(booked().cardHcd.getName()).toBe(moved.cardHcd.getName());
  expect(booked().cardHcd.getName()).toMatch(/\w/);
});

it('the past appointments are those that took place, the newest first', async () => {
  await new Promise<void>((onEnd) => store.dispatch(appointmentsGetList(true, { onEnd })));
  const past = appointmentsFilter(state().appointmentsOld.items, true);
  expect(past.map(({ type, appointmentStatus }) => `${type} ${appointmentStatus}`)).toEqual([
    'PHYSICAL COMPLETED',
    'DIRECT_TELECONSULTATION COMPLETED',
    'PHYSICAL COMPLETED',
  ]);
});

it('a login that the platform has ended ends here at the next request for the patient’s data', async () => {
  const account = state().users.item!.json();
  await ask(createToken('device'));
  await new Promise<void>((resolve) => userLogout(resolve));
  expect(await requests()).toEqual([
    'POST pat/device-tokens',
    'DELETE pat/device-tokens/device',
    'POST auth/logout',
  ]);

  // As an app would find it that was closed during the logout.
  setCurrentUser(account);
  userGetConnected();
  await until(async () => expect(await requests()).toContain('GET pat/users/me'));
  expect(state().users.item?.isLoggedIn()).toBe(true);
  store.dispatch(appointmentsGetList(false));
  await until(() => expect(state().users.item).toBeNull());
});
