import type { ReactElement } from 'react';
import { CremeRouteIcon } from '@/assets/illustrations/medication/CremeRouteIcon';
import { InhalerRouteIcon } from '@/assets/illustrations/medication/InhalerRouteIcon';
import { MedKitRouteIcon } from '@/assets/illustrations/medication/MedKitRouteIcon';
import { PillRouteIcon } from '@/assets/illustrations/medication/PillRouteIcon';
import { SuppositoryRouteIcon } from '@/assets/illustrations/medication/SuppositoryRouteIcon';
import { SyringeRouteIcon } from '@/assets/illustrations/medication/SyringeRouteIcon';
import type { Drug } from '../drugDatabase';

const full = { width: '100%', height: '100%' } as const;
const syringe = <SyringeRouteIcon {...full} />;
const creme = <CremeRouteIcon {...full} />;
const medKit = <MedKitRouteIcon {...full} />;

/** By the database's own words for the ways in which a drug is taken. */
const administrationRoutePictures = new Map<string, ReactElement>([
  ['intra-artérielle', syringe],
  ['SC', syringe],
  ['IM', syringe],
  ['IV', syringe],
  ['orale', <PillRouteIcon key="pill" {...full} />],
  ['cutanée', creme],
  ['creme', creme],
  ['inhalée', <InhalerRouteIcon key="inhaler" {...full} />],
  ['rectale', <SuppositoryRouteIcon key="suppository" {...full} />],
]);

/** The first way counts. */
export const routePicture = ({ lstVoies }: Drug): ReactElement =>
  administrationRoutePictures.get(lstVoies?.[0]?.libelle ?? '') ?? medKit;
