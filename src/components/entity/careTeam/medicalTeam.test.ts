import { expect, it } from 'vitest';
import { setCurrentUser } from '@/models/session';
import { account, refusal, startStore } from '@/testing/testStore';
import { fetchMedicalTeam, noMedicalTeam } from './medicalTeam';

const place = (id: string, name?: string) => ({ card: { id, center: { speciality: { name } } } });
const members = [
  place('pharmacy', 'Pharmacie'),
  place('center'),
  {
    card: { id: 'doctor', professional: { firstName: 'Jeanne' } },
    nextAvailabilities: [{ id: '2024-05-13' }],
  },
  place('other', 'pharmacie'),
];

it('groups the members of the team', async () => {
  startStore(() => ({ items: members }));
  setCurrentUser(account);
  const team = await fetchMedicalTeam();
  const ids = Object.entries(team).map(([name, cards]) => [name, cards.map(({ id }: { id: string }) => id)]);
  expect(Object.fromEntries(ids)).toEqual({
    practitioners: ['doctor'],
    pharmacies: ['pharmacy'],
    centers: ['center', 'other'],
  });
  expect(team.practitioners[0]?.nextAvailabilities).toEqual([{ id: '2024-05-13' }]);
});

it('asks for no team without a patient, and takes no failure for an empty team', async () => {
  const { requests } = startStore(() => {
    throw refusal(500);
  });
  await expect(fetchMedicalTeam()).resolves.toBe(noMedicalTeam);
  expect(requests).toEqual([]);
  setCurrentUser(account);
  await expect(fetchMedicalTeam()).rejects.toMatchObject({ status: 500 });
});
