import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { colors } from '@/theme/colors';
import { FileName } from './FileName';
import { useDocumentCopy, type ShownDocument } from './useDocumentCopy';

export interface DocumentCopyProps {
  document: ShownDocument;
  /** Where a picked file lies. */
  uri?: string;
  /** What is said when it can't be had or shown. */
  failureText: string;
  style?: StyleProp<ViewStyle>;
  /** Draws the copy, and calls `onBroken` when that doesn't work. */
  children: (uri: string, onBroken: () => void) => ReactNode;
}

function Attempt({ onRetry, ...props }: DocumentCopyProps & { onRetry: () => void }) {
  const { document, failureText, style, children } = props;
  const { uri, failed, forget } = useDocumentCopy(document, props.uri);
  const [isBroken, setBroken] = useState(false);
  if (failed || isBroken) {
    if (!forget) return <FileName name={document.name} />;
    return (
      <View style={[styles.waiting, style]} accessibilityRole="alert">
        <Text center style={styles.failure}>
          {failureText}
        </Text>
        <Button2
          outline
          testID="DocumentCopy/Retry"
          text="Réessayer"
          style={styles.retry}
          onPress={() => void forget().then(onRetry, onRetry)}
        />
      </View>
    );
  }
  if (uri) return <View style={style}>{children(uri, () => setBroken(true))}</View>;
  return (
    <View style={[styles.waiting, style]}>
      <Spinner size="large" color={colors.grey} />
    </View>
  );
}

/** Fetches a document's clear copy for the view that draws it, and lets the patient try again. */
export function DocumentCopy(props: DocumentCopyProps) {
  const [attempt, setAttempt] = useState(0);
  return <Attempt key={attempt} {...props} onRetry={() => setAttempt(attempt + 1)} />;
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center', gap: 16, minHeight: 120 },
  failure: { paddingHorizontal: 20, fontSize: 14, color: colors.redInvalid },
  retry: { paddingHorizontal: 32 },
});
