import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, TextInput, View, type ScrollView as PlatformScrollView } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { DOUBLE_TAP } from '@/components/atoms/useSinglePress';
import { getEnv } from '@/config/getEnv';
import { focusWithin } from '@/forms/scrollToField';
import { kelvoCall } from '@/services/device';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes, TOUCH_TARGET } from '@/theme/metrics';
import { ModalOverlay } from './ModalOverlay';

export interface ModalViewProps {
  showModal?: boolean;
  /** Draws a request to wait, which nothing but the caller ends. */
  loader?: boolean;
  /** Drawn in place of the card. */
  CustomComponent?: ReactNode;
  title?: string;
  /** Draws the title in a coloured band. */
  withHeader?: boolean;
  /** From the support line's number on, the text is drawn as a link that calls it. */
  mainTxt?: string;
  /** What failed, for those who look into the store; not drawn. */
  subTxt?: string;
  children?: ReactNode;
  noButtons?: boolean;
  dualButton?: boolean;
  closeTxt?: string;
  validateTxt?: string;
  validateBtnColor?: string;
  onPress?: () => void;
  onClose?: () => void;
  /** Whether a tap beside the card closes it as the cancel button does. */
  canDismiss?: boolean;
}

function MainText({ text }: { text: string }) {
  const supportNumber = getEnv('SUPPORT_PHONE_NUMBER');
  const numberStart = supportNumber ? text.indexOf(supportNumber) : -1;
  const shown = numberStart < 0 ? text : text.slice(0, numberStart).trimEnd();
  return (
    <>
      <Text center accessibilityRole="alert" style={styles.mainText}>
        {shown}
      </Text>
      {numberStart >= 0 ? (
        <Text
          center
          accessibilityLabel={`Appeler le ${supportNumber}`}
          onPress={() => void kelvoCall()}
          style={[styles.mainText, styles.phone]}
        >
          {supportNumber}
        </Text>
      ) : null}
    </>
  );
}

/** Above a field that is scrolled to. */
const MARGIN = 8;

/** A small phone's keyboard leaves room for a part of it only: the field that is typed in stays in sight. */
function Body({ children }: { children: ReactNode }) {
  const scroll = useRef<PlatformScrollView>(null);
  const content = useRef<View>(null);
  const showField = () => {
    const field = TextInput.State.currentlyFocusedInput?.();
    if (!field || !content.current) return;
    // Nothing happens for a field of the page below.
    field.measureLayout(
      content.current,
      (_x, y) => scroll.current?.scrollTo({ y: y - MARGIN }),
      () => {},
    );
  };
  return (
    <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" style={styles.body} onLayout={showField}>
      <View ref={content} style={styles.bodyContent}>
        {children}
      </View>
    </ScrollView>
  );
}

/** The text's phone link comes first: a second press of the enter key that sent a form would call the support. */
const focusFirstButton = (buttons: View | null) => {
  if (buttons) focusWithin(buttons);
};

/**
 * The buttons of one dialog. They are pressed only when a double tap has passed: the second half of the one that brought
 * this dialog must not answer a question that nobody has read.
 */
function Buttons({ children }: { children: ReactNode }) {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsReady(true), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View ref={focusFirstButton} pointerEvents={isReady ? 'auto' : 'none'} style={styles.buttons}>
      {children}
    </View>
  );
}

/** A dialog. Its buttons never hide it: their actions do. */
export function ModalView(props: ModalViewProps) {
  const { showModal, loader, CustomComponent, title, withHeader, mainTxt, canDismiss = true } = props;
  const { onPress, onClose, validateBtnColor = colors.secondary } = props;
  if (showModal !== true) return null;

  if (loader) {
    return (
      <ModalOverlay visible fadeDuration={2000} style={styles.middle} accessibilityLabel="Veuillez patienter">
        <View style={[styles.card, styles.loader]}>
          <Text pageTitle>Veuillez patienter</Text>
          <Spinner color={colors.primary} />
        </View>
      </ModalOverlay>
    );
  }
  if (CustomComponent) {
    return (
      <ModalOverlay visible style={styles.middle} accessibilityLabel={title}>
        {CustomComponent}
      </ModalOverlay>
    );
  }
  return (
    <ModalOverlay
      visible
      style={styles.middle}
      accessibilityLabel={title}
      styleContainer={styles.backdrop}
      onDismiss={canDismiss && typeof onClose === 'function' ? onClose : undefined}
    >
      <View style={styles.card}>
        {title ? (
          <Text pageTitle style={withHeader ? styles.band : styles.title}>
            {title}
          </Text>
        ) : null}
        <Body>
          {mainTxt ? <MainText text={mainTxt} /> : null}
          {props.children}
        </Body>
        {props.noButtons ? null : (
          <Buttons key={mainTxt}>
            {props.dualButton ? (
              <Button
                testID="ModalView/KO"
                text={props.closeTxt || t('CLOSE')}
                numberOfLines={3}
                onPress={onClose}
                style={[styles.button, styles.half]}
                styleText={{ color: colors.primary }}
              />
            ) : null}
            <Button
              testID="ModalView/OK"
              text={props.validateTxt || t('validate')}
              numberOfLines={3}
              onPress={onPress}
              style={[
                styles.button,
                props.dualButton ? styles.half : styles.whole,
                { backgroundColor: validateBtnColor },
              ]}
              styleText={{ color: colors.trueWhite }}
            />
          </Buttons>
        )}
      </View>
    </ModalOverlay>
  );
}

const styles = StyleSheet.create({
  middle: { height: '100%', alignItems: 'center', justifyContent: 'center', padding: sizes.appPadding },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.55)' },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '85%',
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
  },
  loader: { padding: 30, gap: 20 },
  title: { marginTop: 20, paddingHorizontal: 20, fontSize: normalize(17) },
  band: {
    padding: 12,
    fontFamily: fonts.semiBold,
    fontSize: normalize(17),
    color: colors.trueWhite,
    backgroundColor: colors.primary,
  },
  body: { flexGrow: 0, flexShrink: 1 },
  bodyContent: { padding: 20, paddingBottom: 12 },
  mainText: { fontSize: normalize(12), lineHeight: normalize(19), color: colors.txtDarkGrey },
  phone: { minHeight: TOUCH_TARGET, lineHeight: TOUCH_TARGET },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8, padding: 20, paddingTop: 8 },
  button: { borderRadius: 20, paddingHorizontal: 12, paddingVertical: 8 },
  // Side by side, unless a label needs more. Phones count the row's padding in.
  half: { flexGrow: 1, minWidth: '42%', maxWidth: '100%' },
  whole: { width: '100%' },
});
