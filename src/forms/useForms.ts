import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { object, ValidationError, type ObjectSchema, type Schema } from 'yup';
import type { AnyRecord } from '@core/types';
import { announce } from './announce';
import { equalContent } from './equalContent';
import type { FieldDescriptor, FieldHandle, FormObject } from './types';

/** The drawn submit button stands after every field, whatever its place in the list. */
export const SUBMIT_FIELD = 'submit';

interface FormState<Values extends AnyRecord> {
  values: Values;
  initialValues: Values;
  touched: Record<string, boolean>;
  submitCount: number;
  /** Nothing is wrong with a form that nobody has touched. */
  isChecked: boolean;
}

export interface FormOptions<Values extends AnyRecord> {
  initialValues?: Partial<Values> | null;
  /**
   * Further submits do nothing until its owner can show that it is busy, nor while the promise is pending that it may
   * return.
   */
  handleSubmit?: (values: Values) => unknown;
}

export function formGetValidationSchema(fields: readonly FieldDescriptor[] = []): ObjectSchema<AnyRecord> {
  const rules: Record<string, Schema> = {};
  for (const { id, validation } of fields) if (id && validation) rules[id] = validation;
  return object(rules);
}

export const formGetInitialValues = (
  fields: readonly FieldDescriptor[] = [],
  values: AnyRecord | null = {},
): AnyRecord => Object.fromEntries(fields.map(({ id }) => [id, values?.[id]]));

/** The first message of each field that fails its rule. An empty text counts as no value. */
function findErrors(schema: ObjectSchema<AnyRecord>, values: AnyRecord): Record<string, string> {
  const checked = Object.fromEntries(
    Object.entries(values).map(([id, value]) => [id, value === '' ? undefined : value]),
  );
  const errors: Record<string, string> = {};
  try {
    schema.validateSync(checked, { abortEarly: false });
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error;
    for (const { path, message } of error.inner) if (path) errors[path] ??= message;
  }
  return errors;
}

const start = <Values extends AnyRecord>(initialValues: Values): FormState<Values> => ({
  values: initialValues,
  initialValues,
  touched: {},
  submitCount: 0,
  isChecked: false,
});

/** The state of one form, for as long as it is shown. Each field is drawn with a `FormFieldInput` that gets it as `form`. */
export function useForms<Values extends AnyRecord = AnyRecord>(
  fields: readonly FieldDescriptor[] = [],
  options: FormOptions<Values> = {},
): FormObject<Values> {
  const base = options.initialValues;
  const schema = useMemo(() => formGetValidationSchema(fields), [fields]);
  const initialValues = useMemo(() => formGetInitialValues(fields, base) as Values, [fields, base]);

  const [state, setState] = useState(() => start(initialValues));
  // Several inputs write in one go: each has to start from what the one before left.
  const latest = useRef({ state, schema, fields, handleSubmit: options.handleSubmit, isBusy: false });
  const handles = useRef(new Map<string, FieldHandle>());

  const update = useCallback((change: (now: FormState<Values>) => Partial<FormState<Values>>) => {
    const now = latest.current.state;
    latest.current.state = { ...now, ...change(now) };
    setState(latest.current.state);
  }, []);

  useLayoutEffect(() => {
    Object.assign(latest.current, { schema, fields, handleSubmit: options.handleSubmit });
  });
  useLayoutEffect(() => {
    if (!equalContent(initialValues, latest.current.state.initialValues)) update(() => start(initialValues));
  }, [initialValues, update]);

  const errors = useMemo(
    () => (state.isChecked ? findErrors(schema, state.values) : {}),
    [schema, state.isChecked, state.values],
  );

  const actions = useMemo(() => {
    const order = () => [...latest.current.fields.map(({ id }) => id), SUBMIT_FIELD];

    const showFault = (faults: Record<string, string>) => {
      const id = order().find((candidate) => faults[candidate]) ?? '';
      const name = latest.current.fields.find((field) => field.id === id)?.placeholder;
      handles.current.get(id)?.scrollIntoView?.();
      announce(name ? `${name} : ${faults[id]}` : faults[id]);
    };

    return {
      setFieldValue: (id: string, value: unknown) =>
        update(({ values }) => ({ values: { ...values, [id]: value }, isChecked: true })),
      setFieldTouched: (id: string) =>
        update(({ touched }) => ({ touched: { ...touched, [id]: true }, isChecked: true })),
      submitForm: () => {
        const { current } = latest;
        if (current.isBusy) return;
        update(({ values, submitCount }) => ({
          touched: Object.fromEntries(Object.keys(values).map((id) => [id, true])),
          submitCount: submitCount + 1,
          isChecked: true,
        }));
        const { values } = current.state;
        const faults = findErrors(current.schema, values);
        if (Object.keys(faults).length > 0) {
          showFault(faults);
          return;
        }
        current.isBusy = true;
        const release = () => {
          current.isBusy = false;
        };
        const running = current.handleSubmit?.(values);
        if (running instanceof Promise) void running.finally(release);
        else setTimeout(release);
      },
      registerField: (id: string, handle: FieldHandle) => {
        handles.current.set(id, handle);
        return () => {
          if (handles.current.get(id) === handle) handles.current.delete(id);
        };
      },
      focusNextField: (id: string) => {
        const ids = order();
        const next = ids.slice(ids.indexOf(id) + 1).find((candidate) => handles.current.has(candidate));
        const handle = handles.current.get(next ?? '');
        if (!handle?.focus || next === SUBMIT_FIELD) Keyboard.dismiss();
        if (handle?.focus) handle.focus();
        else handle?.scrollIntoView?.();
      },
    };
  }, [update]);

  const isValid = Object.keys(errors).length === 0;
  return { ...state, errors, isValid, lastFieldId: fields.at(-1)?.id, ...actions };
}
