import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { AnyRecord } from '@core/types';
import { FormFieldInput } from './FormFieldInput';
import { inputEmail, inputFirstname, inputPassword, inputPhone, inputSubmit } from './presets';
import type { FieldDescriptor } from './types';
import { useForms } from './useForms';
import { rulePhone } from './validators';

const phone: FieldDescriptor = { ...inputPhone, placeholder: 'Téléphone', validation: rulePhone(true) };

interface Props {
  fields: FieldDescriptor[];
  initialValues?: AnyRecord;
  handleSubmit?: (values: AnyRecord) => unknown;
  disabled?: boolean;
}

function Form({ fields, initialValues, handleSubmit, disabled }: Props) {
  const form = useForms(fields, { initialValues, handleSubmit });
  return (
    <>
      {fields.map((field) => (
        <FormFieldInput key={field.id} {...field} form={form} />
      ))}
      <FormFieldInput {...inputSubmit} form={form} disabled={disabled} />
    </>
  );
}

const field = (id: string) => screen.getByTestId<HTMLInputElement>(`Input/${id}`);
const type = (id: string, text: string) => fireEvent.change(field(id), { target: { value: text } });
const submit = () => fireEvent.click(screen.getByTestId('Input/submit/'));

it('sends what was typed once every field is right, and says what is wrong beside the field', () => {
  const handleSubmit = vi.fn();
  render(<Form fields={[inputEmail, phone]} initialValues={{ id: 7 }} handleSubmit={handleSubmit} />);
  expect(field('email').placeholder).toBe('Adresse email*');

  fireEvent.focus(field('email'));
  type('email', 'anna @a');
  expect(field('email').value).toBe('anna@a');
  expect(screen.queryByText("Format d'adresse email invalide.")).toBeNull();
  fireEvent.blur(field('email'));
  screen.getByText("Format d'adresse email invalide.");
  type('phoneNumber', '0612345678');
  submit();
  expect(handleSubmit).not.toHaveBeenCalled();

  type('email', 'anna@example.fr');
  submit();
  expect(handleSubmit).toHaveBeenCalledExactlyOnceWith({
    email: 'anna@example.fr',
    phoneNumber: '+33 6 12 34 56 78',
    country: 'FR',
  });
});

it('announces the first faulty field of a refused submit, and describes its fault on the field', () => {
  vi.useFakeTimers();
  render(
    <Form fields={[inputFirstname, inputEmail]} initialValues={{ firstName: 'Anna' }} disabled={false} />,
  );
  submit();
  act(() => void vi.advanceTimersByTime(100));
  const message = 'Veuillez saisir une adresse mail valide.';
  expect(screen.getByRole('alert').textContent).toBe(`Adresse email : ${message}`);
  const description = document.getElementById(field('email').getAttribute('aria-describedby') ?? '');
  expect(description?.getAttribute('aria-label')).toBe(message);
  vi.useRealTimers();
});

it('never shows a remembered password, but the one that is typed in its place', () => {
  const eye = () => screen.queryByTestId('Input/ShowMdp');
  const { rerender } = render(<Form fields={[inputPassword]} />);
  expect(eye()).not.toBeNull();
  rerender(<Form fields={[inputPassword]} initialValues={{ password: 'Secret123!' }} />);
  expect(eye()).toBeNull();
  type('password', 'Secret123!4');
  expect(eye()).toBeNull();
  type('password', '');
  type('password', 'Autre');
  expect(eye()).not.toBeNull();
});

it('ignores further presses while a request runs', async () => {
  vi.useFakeTimers();
  let finish = () => {};
  const handleSubmit = vi.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(
    <Form fields={[inputFirstname]} initialValues={{ firstName: 'Anna' }} handleSubmit={handleSubmit} />,
  );
  submit();
  submit();
  expect(handleSubmit).toHaveBeenCalledTimes(1);
  await act(() => vi.advanceTimersByTimeAsync(3000));
  submit();
  expect(handleSubmit).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  await act(() => vi.advanceTimersByTimeAsync(500));
  submit();
  expect(handleSubmit).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});

it('goes back to initial values only when they say something else', () => {
  const fields = [inputFirstname];
  const { rerender } = render(<Form fields={fields} initialValues={{ firstName: 'Anna' }} />);
  type('firstName', 'Paul');
  rerender(<Form fields={fields} initialValues={{ firstName: 'Anna' }} />);
  expect(field('firstName').value).toBe('Paul');
  rerender(<Form fields={fields} initialValues={{ firstName: 'Marie' }} />);
  expect(field('firstName').value).toBe('Marie');
});

it('leads the "next" key from field to field, then sends the form', () => {
  const handleSubmit = vi.fn();
  const initialValues = { firstName: 'Anna', phoneNumber: '0612345678' };
  render(<Form fields={[inputFirstname, phone]} initialValues={initialValues} handleSubmit={handleSubmit} />);
  fireEvent.keyDown(field('firstName'), { key: 'Enter' });
  expect(document.activeElement).toBe(field('phoneNumber'));
  fireEvent.keyDown(field('phoneNumber'), { key: 'Enter' });
  expect(handleSubmit).toHaveBeenCalledTimes(1);
});

it('lets a digit in the middle of a phone number be corrected', () => {
  render(<Form fields={[phone]} initialValues={{ phoneNumber: '+33612345678' }} />);
  const input = field('phoneNumber');
  expect(input.value).toBe('+33 6 12 34 56 78');
  type('phoneNumber', '+33 6 12 3 56 78');
  expect([input.value, input.selectionStart]).toEqual(['+33 6 12 35 67 8', '+33 6 12 3'.length]);
});

it.each([
  { keys: ['0', '06'], number: '+33 6', country: 'FR' },
  { keys: ['+32', '+324', '+32470'], number: '+32 470', country: 'BE' },
  { keys: ['+262'], number: '+262', country: 'YT' },
  { keys: ['+32470123456'], number: '+32 470 12 34 56', country: 'FR' },
  { keys: ['+32', '', '0612'], number: '+33 6 12', country: 'FR' },
  { keys: ['+33 (0)6 12 34 56 78'], number: '+33 6 12 34 56 78', country: 'FR' },
  { keys: ['+33 06 12 34 56 78'], number: '+33 6 12 34 56 78', country: 'FR' },
  { keys: ['+33 6 12', '+33 6 1', '+33 6 ', '+33 6', '+33 '], number: '+33', country: 'FR' },
  // Overseas, people write their numbers as in France, and paste them in every way.
  { keys: ['0', '06', '+33 69', '+33 692 12 34 56'], number: '+262 692 12 34 56', country: 'RE' },
  { keys: ['0639 01 23 45'], number: '+262 639 01 23 45', country: 'YT' },
  { keys: ['0690 12 34 56'], number: '+590 690 12 34 56', country: 'GP' },
  { keys: ['0694 12 34 56'], number: '+594 694 12 34 56', country: 'GF' },
  { keys: ['0696 12 34 56'], number: '+596 696 12 34 56', country: 'MQ' },
  { keys: ['+262 692 12 34 56'], number: '+262 692 12 34 56', country: 'RE' },
  { keys: ['00262 0692 12 34 56'], number: '+262 692 12 34 56', country: 'RE' },
  { keys: ['262 692 12 34 56'], number: '+262 692 12 34 56', country: 'RE' },
  // A wrong digit, corrected.
  { keys: ['0692 12 34 56', '+262 695 12 34 56'], number: '+33 6 95 12 34 56', country: 'FR' },
  { keys: ['0692 12 34 56', '+33 6 12 34 56 78'], number: '+33 6 12 34 56 78', country: 'FR' },
])('a phone typed as $keys is $number of $country', ({ keys, number, country }) => {
  const handleSubmit = vi.fn();
  const fields = [{ ...phone, validation: undefined }];
  render(<Form fields={fields} handleSubmit={handleSubmit} />);
  for (const text of keys) type('phoneNumber', text);
  submit();
  expect(handleSubmit).toHaveBeenCalledWith({ phoneNumber: number, country });
});
