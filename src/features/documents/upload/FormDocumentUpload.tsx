import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { usePatDocumentSize } from '@/components/documents/usePatDocumentSize';
import { fieldText } from '@/forms/fieldText';
import { FormFieldInput } from '@/forms/FormFieldInput';
import { inputDocumentType, inputFile, inputSelect2, inputSubmit } from '@/forms/presets';
import { useForms } from '@/forms/useForms';
import { ruleRequired } from '@/forms/validators';
import { useAppSelector } from '@/hooks/store';
import type { PickedFile } from '@/platform/filePicker/types';
import { append } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import type { DocumentFormValues } from './useDocumentSubmit';

export interface FormDocumentUploadProps {
  handleSubmit: (values: DocumentFormValues) => Promise<void> | void;
  initialValues: { profile?: AnyRecord; file?: PickedFile };
  /** In percent; the last one stays when an upload fails. */
  loadingProgress?: number;
  isUploading?: boolean;
}

const ProfileName = ({ profile }: { profile?: AnyRecord }) =>
  profile ? (
    <Text numberOfLines={1} style={fieldText}>
      {append(profile.firstName, profile.lastName)}
    </Text>
  ) : null;

/** What the document is, and whom it is about. */
export function FormDocumentUpload({
  handleSubmit,
  initialValues,
  loadingProgress = 0,
  isUploading = false,
}: FormDocumentUploadProps) {
  const user = useAppSelector(({ users }) => users.item);
  const [usedBytes, , , canUpload, failure, readAgain] = usePatDocumentSize();
  /** Nobody knows yet whether there is room for the document. */
  const isWaiting = usedBytes < 0;
  const fields = useMemo(() => {
    const profile = {
      ...inputSelect2,
      id: 'profile',
      placeholder: t('patient'),
      validation: ruleRequired(),
      items: user?.getUserProfiles?.() ?? [],
      renderSelectItem: (item: AnyRecord) => <ProfileName profile={item} />,
    };
    return [inputFile, inputDocumentType, profile] as const;
  }, [user]);
  const form = useForms<DocumentFormValues>(fields, { initialValues, handleSubmit });
  const [file, category, profile] = fields;
  // One of the patient's own documents has its category already.
  const known = category.items?.find(({ key }) => key === form.values.file?.category);
  const { setFieldValue } = form;
  useEffect(() => {
    if (known) setFieldValue(category.id, known);
  }, [known, category.id, setFieldValue]);
  // An empty field only has its prompt marked, which it is from the start: a press that sends nothing has to show why.
  const missing = (id: string) => form.submitCount > 0 && form.errors[id];
  const underline = (id: string) => (missing(id) ? colors.redInvalid : undefined);

  return (
    <>
      <FormFieldInput {...file} form={form} notUnderline />
      {missing(file.id) ? (
        <Text center style={styles.fault}>
          {missing(file.id)}
        </Text>
      ) : null}
      <FormFieldInput
        {...category}
        form={form}
        caretColor={colors.black}
        underlineColor={underline(category.id)}
      />
      <FormFieldInput
        {...profile}
        form={form}
        caretColor={colors.black}
        underlineColor={underline(profile.id)}
      />
      <FormFieldInput
        {...inputSubmit}
        form={form}
        placeholder={isUploading && loadingProgress ? `${loadingProgress}%` : t('submit')}
        loading={isUploading ? !loadingProgress : isWaiting}
        disabled={isUploading || !canUpload}
      />
      {isUploading ? (
        <Text center style={styles.hint}>
          Vous pouvez quitter cet écran, l’envoi continue.
        </Text>
      ) : null}
      {failure ? <FailedRead failure={failure} onRetry={readAgain} /> : null}
      {!canUpload && !failure && !isWaiting ? (
        <Text center style={styles.fault}>
          {t('CANT_UPLOAD_MEMORY_LIMIT')}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 12, fontSize: normalize(10), color: colors.txtDarkGrey },
  fault: { marginVertical: 8, fontSize: normalize(10), color: colors.redInvalid },
});
