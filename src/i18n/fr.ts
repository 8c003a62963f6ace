import { account } from './fr/account';
import { appointments } from './fr/appointments';
import { common } from './fr/common';
import { developerTools } from './fr/developerTools';
import { deviceTest } from './fr/deviceTest';
import { documents } from './fr/documents';
import { durations } from './fr/durations';
import { errors } from './fr/errors';
import { home } from './fr/home';
import { languages } from './fr/languages';
import { login } from './fr/login';
import { medication } from './fr/medication';
import { paymentHelp } from './fr/paymentHelp';
import { payments } from './fr/payments';
import { permissions } from './fr/permissions';
import { placeNames } from './fr/placeNames';
import { practitioners } from './fr/practitioners';
import { search } from './fr/search';
import { teleconsultation } from './fr/teleconsultation';

/**
 * Every French text, by key. Spaces at either end, double spaces and typing slips are part of the texts.
 * Keys are compared exactly: "PATIENT" and "patient" are two texts. A plural is two keys, "…_one" and "…_other".
 */
export const fr = {
  ...account,
  ...appointments,
  ...common,
  ...developerTools,
  ...deviceTest,
  ...documents,
  ...durations,
  ...errors,
  ...home,
  ...languages,
  ...login,
  ...medication,
  ...paymentHelp,
  ...payments,
  ...permissions,
  ...placeNames,
  ...practitioners,
  ...search,
  ...teleconsultation,
};
