import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppDispatch } from '@/hooks/store';
import { t } from '@/services/translation';
import { setDocumentsUserSelectedId } from '@/store/slices/documentsReducer';
import { colors } from '@/theme/colors';
import { formsV2 } from '@/theme/formStyles';
import { touchSquare } from '@/theme/metrics';
import { DocumentPreview, useDocument, type ChosenDocument } from '../fileSource';
import type { InputProps } from '../types';

const addressOf = (document: ChosenDocument | null) =>
  document?.isHosted?.() ? document.getThumbnailURL?.() : document?.uri;

/** Holds one document. The document lists follow the profile that the same form has chosen. */
export function InputFile({ form, id, spokenFault }: Pick<InputProps, 'form' | 'id' | 'spokenFault'>) {
  const dispatch = useAppDispatch();
  const { document, setDocument, choose } = useDocument();
  const initialFile = form.initialValues.file as ChosenDocument | undefined;
  const profileId = form.values.profile?.id;

  const take = useEffectEvent((file?: ChosenDocument) => {
    if (file?.uri) setDocument(file);
  });
  useEffect(() => take(initialFile), [initialFile]);

  const { setFieldValue } = form;
  useEffect(() => setFieldValue(id, document ?? undefined), [document, id, setFieldValue]);
  useEffect(() => {
    dispatch(setDocumentsUserSelectedId(profileId ?? false));
  }, [dispatch, profileId]);

  const uri = addressOf(document);
  return (
    <View style={styles.box}>
      {document && uri ? (
        <View>
          <DocumentPreview item={document} uri={uri} />
          <TouchableOpacity
            testID={`Input/${id}/Delete`}
            accessibilityLabel="Retirer le document"
            onPress={() => setDocument(null)}
            style={styles.delete}
          >
            <View style={styles.circle}>
              <Icon type="FontAwesome" name="times" size={16} color={colors.trueWhite} />
            </View>
          </TouchableOpacity>
        </View>
      ) : (
        <TouchableOpacity {...spokenFault} testID={`Input/${id}/Add`} onPress={choose} style={styles.add}>
          <Icon type="FontAwesome" name="plus-circle" size={30} color={colors.secondary} />
          <Text style={[formsV2.textLabel, styles.text]}>{t('download_document')}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.grey,
    borderRadius: 8,
  },
  add: { width: '100%', height: 150, alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { textAlign: 'center' },
  delete: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    ...touchSquare,
  },
  circle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
});
