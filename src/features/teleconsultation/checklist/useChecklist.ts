import { useEffect, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { TlcStepId } from '@/models/constants/appConstants';
import { videoSessionShouldBypassPayment } from '@/models/operations/startTeleconsultation';
import { resetFindTlcSetting, setFindTlcSetting } from '@/store/slices/globalActions';
import { checklistProgress, type ChecklistStep } from './checklist';

/** Which steps show, which of them is open, and what their answers are. */
export function useChecklist() {
  const dispatch = useAppDispatch();
  const answers = useAppSelector((state) => state.global.findImmediateTlc);
  const isDemo = useAppSelector(({ users }) => users.item?.userPatientInformation?.isDemo === true);
  const price = answers.practitioner.settings.getMaxTlcPrice();
  const isFree = videoSessionShouldBypassPayment(price, isDemo);
  const { validated, next, visible } = checklistProgress(answers, isFree);

  // Each new answer opens the next step.
  const [choice, setChoice] = useState<{ step?: TlcStepId; among: object }>();
  const openStep = choice?.among === answers ? choice.step : next;
  const toggle = (step: TlcStepId) =>
    setChoice({ step: openStep === step ? undefined : step, among: answers });

  const answer = (step: ChecklistStep, value: AnyRecord | boolean) =>
    void dispatch(setFindTlcSetting(step, value));

  const needsNoCard = isFree && answers.card !== true && validated.includes(TlcStepId.CONSULTATION_REASON);
  useEffect(() => {
    if (needsNoCard) dispatch(setFindTlcSetting(TlcStepId.CARD, true));
  }, [dispatch, needsNoCard]);

  useEffect(() => () => void dispatch(resetFindTlcSetting()), [dispatch]);

  return { answers, price, isFree, validated, visible, openStep, toggle, answer };
}
