import { render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { expect, it } from 'vitest';
import { useFocusTrap } from './useFocusTrap';

function Page({ isOpen = false, content = '' }) {
  const dialog = useFocusTrap(isOpen, () => {}, content);
  return (
    <>
      <button aria-label="Actions" />
      {content ? (
        <View {...dialog}>
          <button>{content}</button>
        </View>
      ) : null}
    </>
  );
}

it('is called after what opened it, and gives the focus back there once it has slid away', () => {
  const { rerender } = render(<Page />);
  const opener = screen.getByRole('button', { name: 'Actions' });
  opener.focus();
  rerender(<Page isOpen content="Supprimer" />);
  expect(document.activeElement).toBe(screen.getByRole('dialog', { name: 'Actions' }));
  rerender(<Page content="Supprimer" />);
  rerender(<Page />);
  expect(document.activeElement).toBe(opener);
});
