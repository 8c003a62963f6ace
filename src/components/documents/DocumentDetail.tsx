import {
  Image,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { PinchableImage } from '@/components/molecules/PinchableImage';
import { t } from '@/services/translation';
import { DocumentCopy } from './DocumentCopy';
import { FileName } from './FileName';
import { PdfViewer } from './PdfViewer';
import { TextViewer } from './TextViewer';
import { mimeTypeOf, type ShownDocument } from './useDocumentCopy';

/** `style` is for the view itself, `styleContainer` for the box around it. */
interface ViewerStyles<Style> {
  style?: StyleProp<Style>;
  styleContainer?: StyleProp<ViewStyle>;
}

export interface DocumentDetailProps {
  item: ShownDocument;
  /** Where a picked file lies. */
  uri?: string;
  textProps?: TextProps;
  /** False draws a small picture that doesn't follow the fingers. */
  imagePinchable?: boolean;
  resizeMode?: ImageResizeMode;
  stylesPdfViewer?: ViewerStyles<ViewStyle>;
  stylesTextViewer?: ViewerStyles<TextStyle>;
  stylesImageViewer?: ViewerStyles<ImageStyle>;
}

/** What a document holds: a PDF, a text or a picture. Of anything else, its name. */
export function DocumentDetail({
  item,
  uri,
  textProps,
  imagePinchable = true,
  resizeMode = 'contain',
  stylesPdfViewer,
  stylesTextViewer,
  stylesImageViewer,
}: DocumentDetailProps) {
  const type = mimeTypeOf(item);
  if (type === 'application/pdf') return <PdfViewer document={item} uri={uri} {...stylesPdfViewer} />;
  if (type === 'text/plain') {
    return <TextViewer document={item} uri={uri} textProps={textProps} {...stylesTextViewer} />;
  }
  if (type && !type.startsWith('image')) return <FileName name={item.name} />;
  return (
    <DocumentCopy
      document={item}
      uri={uri}
      failureText={t('ERROR_LOADING_DOCUMENT')}
      style={stylesImageViewer?.styleContainer}
    >
      {(copy, onBroken) =>
        imagePinchable ? (
          <View accessible accessibilityRole="image" accessibilityLabel={item.name}>
            <PinchableImage imageSource={{ uri: copy }} resizeMode={resizeMode} onError={onBroken} />
          </View>
        ) : (
          <Image
            source={{ uri: copy }}
            resizeMode="contain"
            accessibilityLabel={item.name}
            onError={onBroken}
            style={[styles.small, stylesImageViewer?.style]}
          />
        )
      }
    </DocumentCopy>
  );
}

const styles = StyleSheet.create({
  small: { width: 150, height: 150 },
});
