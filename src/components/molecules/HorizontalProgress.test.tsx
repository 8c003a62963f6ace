import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { HorizontalProgress } from './HorizontalProgress';

const steps = ['Motif', 'Date', 'Patient'].map((title) => ({
  title,
  titleDoing: `${title} ?`,
  titleDone: '',
  renderDoing: () => <Text>{`choix ${title}`}</Text>,
  renderDone: () => <Text>{`fait ${title}`}</Text>,
}));

it('opens a step only once its owner lets it', () => {
  const showStep = vi.fn();
  const inputs = { steps, currentStep: 1, theLastStepToShown: 2, showStep };
  const { rerender } = render(<HorizontalProgress {...inputs} />);
  expect(screen.queryByText('Date ?')).toBeNull();

  rerender(<HorizontalProgress {...inputs} />);
  for (const text of ['fait Motif', 'Date ?', 'choix Date', 'fait Patient']) screen.getByText(text);

  fireEvent.click(screen.getByText('Patient'));
  expect(showStep).toHaveBeenCalledExactlyOnceWith(2, expect.any(Function));
  screen.getByText('choix Date');
});
