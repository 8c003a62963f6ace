import { fireEvent, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { expect, it } from 'vitest';
import { documentsReducer } from '@/store/slices/documentsReducer';
import { inputFile } from '../presets';
import type { FormObject } from '../types';
import { useForms } from '../useForms';
import { InputFile } from './InputFile';

const file = { uri: 'blob:1', name: 'Ordonnance.pdf', mimeType: 'application/pdf' };
const initialValues = { file, profile: { id: 12 } };
const fields = [inputFile, { id: 'profile' }];
let form: FormObject;

function Form() {
  const current = useForms(fields, { initialValues });
  useEffect(() => {
    form = current;
  });
  return <InputFile id="file" form={current} />;
}

it('holds one document until it is taken away, and tells the document lists of the chosen profile', () => {
  const store = legacy_createStore(combineReducers({ documentsReducer }));
  render(
    <Provider store={store}>
      <Form />
    </Provider>,
  );
  screen.getByText('Ordonnance.pdf');
  expect(form.values.file).toBe(file);
  expect(store.getState().documentsReducer.selectedUserId).toBe(12);

  fireEvent.click(screen.getByRole('button', { name: 'Retirer le document' }));
  expect(form.values.file).toBeUndefined();
  screen.getByText('Télécharger un document');
});
