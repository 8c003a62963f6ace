import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { refusal, startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { useAppSelector } from '@/hooks/store';
import { openSheet } from '@/services/messages';
import { incrementAppointment, incrementTlc } from '@/store/slices/stats';
import { useFeedbackPrompts } from './useFeedbackPrompts';

/** The home with the root sheet. */
function Home() {
  useFeedbackPrompts(true);
  const sheet = useAppSelector(({ overlay }) => overlay.bottomSheetV2);
  return sheet && sheet.triggerOpen ? sheet.content : null;
}

let server: ReturnType<typeof startStore>;
let answer: () => Promise<unknown>;

beforeEach(() => {
  server = startStore(() => answer());
  render(
    <WithStore>
      <Home />
    </WithStore>,
  );
});

const press = (id: string) => act(async () => void fireEvent.click(screen.getByTestId(id)));

it('asks a patient who has booked more than three times', () => {
  for (let count = 0; count < 3; count += 1) act(() => void server.dispatch(incrementAppointment()));
  expect(screen.queryByRole('heading')).toBeNull();
  act(() => void server.dispatch(incrementAppointment()));
  screen.getByText('Vous avez réservé votre rendez-vous !');
});

it('keeps an opinion that was refused or perhaps lost, and closes no other sheet once it is taken', async () => {
  act(() => void server.dispatch(incrementTlc()));
  await press('tlc/end/feedback/sad');
  fireEvent.change(screen.getByTestId('feedback/comment'), { target: { value: 'Pas de son' } });
  answer = () => Promise.reject(refusal(500));
  await press('feedback/send');
  expect(screen.getByTestId('feedback/comment')).toHaveProperty('value', 'Pas de son');

  answer = () => Promise.reject(new TypeError('Failed to fetch'));
  await press('feedback/send');
  expect(server.getState().overlay.modal).toMatchObject({
    mainTxt: expect.stringMatching(/ne savons pas si .* est arrivé/),
  });

  let take = () => {};
  answer = () => new Promise<void>((resolve) => void (take = resolve));
  await press('feedback/send');
  act(() => void openSheet({ content: 'Un autre sujet' }));
  await act(async () => take());
  screen.getByText('Un autre sujet');
});
