import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { CardHcd } from '@/models/CardHcd';
import { startStore } from '@/testing/testStore';
import { WithStore } from '@/testing/WithStore';
import { practitionerTunnel } from '@/store/slices/tunnel';
import { StepPage } from './StepPage';

const reason = { id: 'r', name: 'Suivi', consultationType: 'PHYSICAL', isVisibleOnline: true };
const item = new CardHcd({ consultationReasons: [reason] });

it('goes on at the heading of the next step, unless the patient is busy elsewhere', () => {
  const { getState } = startStore();
  const pagesAt = (current: number) => (
    <WithStore>
      <button>Retour</button>
      {[practitionerTunnel[1]!, practitionerTunnel[3]!].map((step, cpnIndex) => (
        <StepPage
          key={step.name}
          step={step}
          cpnIndex={cpnIndex}
          isCurrent={cpnIndex === current}
          isPast={cpnIndex < current}
          tunnelData={getState().tunnel}
          item={item}
          isBypassed={false}
        />
      ))}
    </WithStore>
  );
  const { rerender } = render(pagesAt(0));
  screen.getByTestId('ConsultationReason/0').focus();
  rerender(pagesAt(1));
  expect(document.activeElement?.textContent).toBe('Nouveau sur Kelvo\u00a0?');

  const back = screen.getByText('Retour');
  back.focus();
  rerender(pagesAt(0));
  expect(document.activeElement).toBe(back);
});
