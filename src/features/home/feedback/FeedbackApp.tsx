import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { t, type TextKey } from '@/services/translation';
import { setFeedbackApp } from '@/store/slices/stats';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { Answer, LinesField, Question, Thanks, type PromptProps } from './pages';
import { apiPatFeedback, tlcReport, type TlcProblems } from './requests';
import { useAnswer } from './useAnswer';

const kinds: [keyof TlcProblems, textKey: TextKey][] = [
  ['qualityVideoOrSoundProblem', 'TLC_PBM_AUDIO_VIDEO'],
  ['documentProblem', 'TLC_PBM_DOCUMENT'],
  ['other', 'TLC_PBM_OTHER'],
];
const noProblems: TlcProblems = { qualityVideoOrSoundProblem: false, documentProblem: false, other: false };

/** Asks how a teleconsultation went. */
export function FeedbackApp({ close }: PromptProps) {
  const dispatch = useAppDispatch();
  const session = useAppSelector((state) => state.videoSessions.item);
  // The session may leave the store while the patient writes.
  const [asked] = useState(session);
  const { mood, answer, goBack } = useAnswer();
  const [problems, setProblems] = useState(noProblems);
  const [comment, setComment] = useState('');
  const [isSending, setSending] = useState(false);

  const send = () => {
    dispatch(setFeedbackApp());
    setSending(true);
    const report = tlcReport(problems, comment, asked);
    dispatch(
      apiPatFeedback(report, (isSent) => {
        setSending(false);
        if (isSent) close();
      }),
    );
  };

  if (!mood) return <Question title={t('NEED_FEEDBACK_TITLE')} onAnswer={answer} />;
  if (mood === 'happy') return <Thanks onBack={goBack} onReview={() => dispatch(setFeedbackApp())} />;
  return (
    <Answer mood="sad" title={t('NEGATIVE_FEEDBACK_PLACEHOLDER_FORM')} onBack={goBack}>
      {kinds.map(([kind, textKey]) => {
        const isSet = problems[kind];
        return (
          <TouchableOpacity
            key={kind}
            testID={`feedback/${kind}`}
            accessibilityRole="checkbox"
            accessibilityState={{ checked: isSet }}
            onPress={() => setProblems({ ...problems, [kind]: !isSet })}
            style={[styles.problem, isSet && styles.set]}
          >
            <Text center style={{ color: isSet ? colors.trueWhite : colors.txtBlack }}>
              {t(textKey)}
            </Text>
          </TouchableOpacity>
        );
      })}
      <LinesField height={80} testID="feedback/comment" value={comment} onChangeText={setComment} />
      <Button2 testID="feedback/send" text={t('send')} loading={isSending} onPress={send} />
    </Answer>
  );
}

const styles = StyleSheet.create({
  problem: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.secondary,
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: colors.trueWhite,
  },
  set: { backgroundColor: colors.secondary },
});
