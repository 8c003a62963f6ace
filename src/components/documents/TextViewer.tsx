import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, type StyleProp, type TextProps, type TextStyle, type ViewStyle } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { DocumentCopy } from './DocumentCopy';
import { readText } from './textFiles';
import type { ShownDocument } from './useDocumentCopy';

interface TextFileProps {
  uri: string;
  onBroken: () => void;
  textProps?: TextProps;
  style?: StyleProp<TextStyle>;
}

function TextFile({ uri, onBroken, textProps, style }: TextFileProps) {
  const [text, setText] = useState<string>();
  const fail = useEffectEvent(onBroken);
  useEffect(() => {
    let isCurrent = true;
    readText(uri).then(
      (content) => isCurrent && setText(content),
      () => isCurrent && fail(),
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  if (text === undefined) return <Spinner size="large" color={colors.grey} style={styles.spinner} />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text selectable {...textProps} style={[styles.text, style]}>
        {text}
      </Text>
    </ScrollView>
  );
}

export interface TextViewerProps {
  document: ShownDocument;
  uri?: string;
  textProps?: TextProps;
  style?: StyleProp<TextStyle>;
  styleContainer?: StyleProp<ViewStyle>;
}

export const TextViewer = ({ document, uri, textProps, style, styleContainer }: TextViewerProps) => (
  <DocumentCopy
    document={document}
    uri={uri}
    failureText={t('ERROR_LOADING_TEXT_FILE')}
    style={[styles.container, styleContainer]}
  >
    {(copy, onBroken) => <TextFile uri={copy} onBroken={onBroken} textProps={textProps} style={style} />}
  </DocumentCopy>
);

const styles = StyleSheet.create({
  container: { maxHeight: '100%', width: '100%' },
  page: { padding: 20 },
  text: { fontSize: 15, lineHeight: 23, color: colors.txtDarkGrey },
  spinner: { marginTop: 60 },
});
