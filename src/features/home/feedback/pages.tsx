import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { Input, type TextFieldProps } from '@/forms/inputs/Input';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, sizes, touchSquare } from '@/theme/metrics';
import { hasStore, openReviewInStore } from './requests';

const FACE = 70;
export type Mood = 'sad' | 'happy';

/** The sheet may be lower than its text, on a small phone or with large letters. */
const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
    {children}
  </ScrollView>
);

export const Face = ({ mood, onPress }: { mood: Mood; onPress?: () => void }) => (
  <Icon
    name={mood}
    size={FACE}
    color={colors.secondary}
    onPress={onPress}
    testID={`tlc/end/feedback/${mood}`}
    accessibilityLabel={mood === 'sad' ? 'Pas satisfait' : 'Satisfait'}
  />
);

export interface PromptProps {
  /** Closes the prompt, and no sheet that was opened since: an answer may take its time. */
  close: () => void;
}

interface QuestionProps {
  title: string;
  text?: string;
  onAnswer: (mood: Mood) => void;
}

export const Question = ({ title, text, onAnswer }: QuestionProps) => (
  <Page>
    <Text center bold accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {text ? <Text center>{text}</Text> : null}
    <View style={styles.faces}>
      <Face mood="sad" onPress={() => onAnswer('sad')} />
      <Text>ou</Text>
      <Face mood="happy" onPress={() => onAnswer('happy')} />
    </View>
  </Page>
);

interface AnswerProps {
  mood: Mood;
  title: string;
  onBack: () => void;
  children?: ReactNode;
}

/** What follows a pressed face, with the way back to the question. */
export const Answer = ({ mood, title, onBack, children }: AnswerProps) => (
  <Page>
    <Icon
      name="chevron-left"
      type="FontAwesome"
      size={20}
      color={colors.textGray}
      onPress={onBack}
      pressContainerStyle={styles.back}
      accessibilityLabel="Retour"
    />
    <View style={styles.face}>
      <Face mood={mood} />
    </View>
    <Text center bold accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </Page>
);

export const Thanks = ({ onBack, onReview }: { onBack: () => void; onReview: () => void }) => (
  <Answer mood="happy" title={t('THANKS_FOR_FEEDBACK')} onBack={onBack}>
    {hasStore ? (
      <>
        <Text center>{t('REVIEW_IN_STORE')}</Text>
        <Button2
          testID="feedback/store"
          text={t('WRITE_REVIEW_IN_STORE')}
          onPress={() => {
            openReviewInStore();
            onReview();
          }}
        />
      </>
    ) : null}
  </Answer>
);

/** A field for several lines, on a sheet that is as white as the field. */
export const LinesField = ({ height, ...field }: TextFieldProps & { height: number }) => (
  <View style={[styles.field, { height }]}>
    <Input multiline placeholder={t('TLC_PROVIDE_DETAILS')} {...field} style={styles.lines} />
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 15, paddingHorizontal: sizes.generalPadding, paddingBottom: 20 },
  title: { color: colors.primary, fontSize: normalize(16) },
  faces: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    marginTop: 10,
  },
  field: { borderWidth: 1, borderColor: colors.grey, borderRadius: sizes.borderRadius },
  lines: { height: '100%', paddingVertical: 10 },
  face: { alignItems: 'center' },
  back: {
    position: 'absolute',
    left: 5,
    top: 0,
    zIndex: 1,
    ...touchSquare,
  },
});
