import { useEffect, useRef, useState } from 'react';
import { Button2 } from '@/forms/inputs/Button2';
import type { TextFieldHandle } from '@/forms/inputs/Input';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { messageSuccess } from '@/services/messages';
import { t } from '@/services/translation';
import { setFeedbackApp } from '@/store/slices/stats';
import { Answer, LinesField, Question, Thanks, type PromptProps } from './pages';
import { apiGeneralFeedback } from './requests';
import { useAnswer } from './useAnswer';

/** The sheet has come to rest by then, and the keyboard doesn't disturb it. */
const FOCUS_DELAY = 600;

function FeedbackSimpleForm({ onBack, onSent }: { onBack: () => void; onSent: () => void }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector((state) => state.users.item);
  const [message, setMessage] = useState('');
  const [isSending, setSending] = useState(false);
  const field = useRef<TextFieldHandle>(null);

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const send = () => {
    dispatch(setFeedbackApp());
    setSending(true);
    dispatch(
      apiGeneralFeedback(message, user, (isSent) => {
        setSending(false);
        if (!isSent) return;
        onSent();
        messageSuccess(t('REPORT_FEEDBACK_SUCCESS'));
      }),
    );
  };

  return (
    <Answer mood="sad" title={t('NEGATIVE_FEEDBACK_PLACEHOLDER')} onBack={onBack}>
      <LinesField
        ref={field}
        height={110}
        testID="feedback/message"
        value={message}
        onChangeText={setMessage}
      />
      <Button2
        testID="feedback/submit"
        text={t('submit')}
        disabled={!message.trim()}
        loading={isSending}
        onPress={send}
      />
    </Answer>
  );
}

/** Asks a patient who has booked several times what the app is like. */
export function FeedbackAppointment({ close }: PromptProps) {
  const dispatch = useAppDispatch();
  const { mood, answer, goBack } = useAnswer();

  const endWithReview = () => {
    dispatch(setFeedbackApp());
    close();
  };

  if (mood === 'sad') return <FeedbackSimpleForm onBack={goBack} onSent={close} />;
  if (mood === 'happy') return <Thanks onBack={goBack} onReview={endWithReview} />;
  return (
    <Question title={t('FEEDBACK_APPOINTMENT_TITLE')} text={t('ASK_REVIEW_GENERAL')} onAnswer={answer} />
  );
}
