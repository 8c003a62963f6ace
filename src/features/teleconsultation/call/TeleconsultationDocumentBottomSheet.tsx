import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Text } from '@/components/atoms/Text';
import { ButtonIcon } from '@/components/documents/ButtonIcon';
import { Document } from '@/components/documents/Document';
import { useAppDispatch } from '@/hooks/store';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { useProDocumentsGetForTeleconsultation } from '../session/useProDocumentsGetForTeleconsultation';
import { useSendDocument } from './sessionActions';
import {
  tile,
  useProAnimationsDocumentsFloattingAddButton,
} from './useProAnimationsDocumentsFloattingAddButton';

const ROW_HEIGHT = tile.height + 13;
/** The sheet must have gone before a screen opens. */
const SHEET_CLOSES = 100;

/** The documents of a running teleconsultation, and the way to add one. */
export function TeleconsultationDocumentBottomSheet({ videoSession }: { videoSession: VideoSession }) {
  const dispatch = useAppDispatch();
  const { documents } = useProDocumentsGetForTeleconsultation(videoSession);
  const { handleScroll, shape, dashes } = useProAnimationsDocumentsFloattingAddButton();

  const sendDocument = useSendDocument(videoSession);
  const add = () => {
    dispatch(hideOverlay('bottomSheet'));
    setTimeout(sendDocument, SHEET_CLOSES);
  };
  const open = () => {
    dispatch(hideOverlay('bottomSheet'));
    navigation.navigate('documents_carrousel_viewer', { initialDocumentId: 0, documents, isReadOnly: true });
  };

  return (
    <View style={styles.documents}>
      <Text style={styles.count}>
        {t('DOCUMENT_BOTTOM_SHEET_NUMBER_OF_DOCU', { count: documents.length })}
      </Text>
      <View style={styles.row}>
        <Animated.ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          scrollEnabled={documents.length > 1}
          scrollEventThrottle={16}
          onScroll={handleScroll}
          style={styles.list}
          contentContainerStyle={styles.thumbnails}
        >
          {documents.map((document, index) => (
            <Document
              key={document.id ?? index}
              document={document}
              onPress={open}
              styleContainer={styles.thumbnail}
            />
          ))}
        </Animated.ScrollView>
        <Animated.View style={[styles.add, shape]}>
          <Animated.View style={[StyleSheet.absoluteFill, styles.dashes, dashes]} />
          <ButtonIcon
            testID="Teleconsultation/AddDocument"
            accessibilityLabel="Ajouter un document"
            iconType="MaterialCommunityIcons"
            iconName="plus-circle"
            iconSize={tile.width / 3.2}
            iconStyle={styles.plus}
            containerStyle={styles.press}
            onPress={add}
          />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  documents: { marginVertical: 25 },
  count: { fontSize: sizes.extraSmall, color: colors.txtDarkGrey },
  row: { height: ROW_HEIGHT, paddingTop: 6 },
  list: { marginHorizontal: -sizes.appPadding },
  thumbnails: { gap: 5, paddingTop: 5, paddingLeft: sizes.appPadding + tile.width + 25, paddingRight: 20 },
  thumbnail: { width: tile.width, height: (29.7 * (tile.width - 13)) / 21 },
  add: {
    position: 'absolute',
    marginTop: 6,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  dashes: {
    borderWidth: tile.border,
    borderRadius: tile.radius,
    borderStyle: 'dashed',
    borderColor: colors.primary,
  },
  press: { flex: 1 },
  plus: { padding: 0, color: colors.primary },
});
