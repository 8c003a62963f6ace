import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useEffectEvent, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { PanelScreen } from '@/components/organisms/PanelScreen';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useLogin } from '@/hooks/useLogin';
import { useSharedHookPermissions } from '@/hooks/useSharedHookPermissions';
import type { Appointments } from '@/models/Appointments';
import { TlcStepId } from '@/models/constants/appConstants';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { PERMISSIONS_KELVO } from '@/services/permissions';
import { t, type TextKey } from '@/services/translation';
import { sizes } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import { useNavigateToActiveTlc } from '../finder/useNavigateToActiveTlc';
import { checklistSteps, type ChecklistStep } from './checklist';
import { renderValidationListHeaderTitle } from './ChecklistHeader';
import { StartTlcButton } from './StartTlcButton';
import type { StepProps } from './StepProps';
import { TeleconsultationValidationListStyles } from './styles';
import { TeleconsultationValidationItem } from './TeleconsultationValidationItem';
import { TlcValidationCard } from './TlcValidationCard';
import { TlcValidationConsultationReason } from './TlcValidationConsultationReason';
import { TlcValidationInstruction } from './TlcValidationInstruction';
import { TlcValidationPatientChoice } from './TlcValidationPatientChoice';
import { TlcValidationTechRequirements } from './TlcValidationTechRequirements';
import { useChecklist } from './useChecklist';
import { useScrollToStep } from './useScrollToStep';
import { useStartTlc } from './useStartTlc';

interface Row {
  title: TextKey;
  Step: ComponentType<StepProps>;
  /** Says a given answer in short. */
  summary: (answer: AnyRecord) => string;
}

const rows: Record<ChecklistStep, Row> = {
  instruction: { title: 'instructions', Step: TlcValidationInstruction, summary: () => t('validated') },
  patient: {
    title: 'patient',
    Step: TlcValidationPatientChoice,
    summary: ({ firstName, lastName }) => `${firstName} ${lastName}`,
  },
  consultationReason: {
    title: 'reason',
    Step: TlcValidationConsultationReason,
    summary: ({ value }) => value,
  },
  card: {
    title: 'card',
    Step: TlcValidationCard,
    summary: ({ cardNumberHidden }) => cardNumberHidden ?? t('TLC_WILL_BE_FREE'),
  },
  requirements: { title: 'requirements', Step: TlcValidationTechRequirements, summary: () => 'Ok' },
};

const fromAppointment: ChecklistStep[] = ['instruction', 'patient', 'consultationReason'];
const permissions = [PERMISSIONS_KELVO.MICRO, PERMISSIONS_KELVO.CAMERA];
const none: typeof permissions = [];

/** What is to be settled before a teleconsultation, step by step, and its start. */
export function TeleconsultationValidationList() {
  const { params } = useRoute<RouteProp<RouteParams, 'tlc_tunnel'>>();
  const appointment = params?.appointment as Appointments | undefined;
  const { answers, price, isFree, validated, visible, openStep, toggle, answer } = useChecklist();
  const { practitioner } = answers;
  const { start, ...startState } = useStartTlc(practitioner, appointment);

  const [requireLogin] = useLogin();
  const askForLogin = useEffectEvent(requireLogin);
  useEffect(() => askForLogin(), []);
  // Who isn't signed in gets the login form first, which the question would cover.
  useSharedHookPermissions(useIsFocused() ? permissions : none);
  useNavigateToActiveTlc(navigation);

  const isLocked = (step: ChecklistStep) =>
    (step === 'card' && isFree) || (appointment !== undefined && fromAppointment.includes(step));

  const { scrollView, follow } = useScrollToStep(openStep);
  return (
    <PanelScreen>
      <ScrollView ref={scrollView} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {renderValidationListHeaderTitle({ practitioner, substitute: appointment?.substituteData, price })}
        {checklistSteps.map((step, index) => {
          if (!visible.includes(step)) return null;
          const { title, Step, summary } = rows[step];
          const isValidated = validated.includes(step);
          return (
            <TeleconsultationValidationItem
              key={step}
              item={step}
              index={index + 1}
              title={t(title)}
              subTitle={isValidated ? ` : ${summary(answers[step] as AnyRecord)}` : ''}
              isValidated={isValidated}
              isDetailsShown={openStep === step}
              onLayout={follow(step)}
              toggleDetail={isLocked(step) ? undefined : () => toggle(step)}
            >
              <Step
                initialValue={answers[step]}
                validate={(value) => answer(step, value)}
                unvalidate={(value) => answer(step, value)}
                styleSelect={TeleconsultationValidationListStyles}
              />
            </TeleconsultationValidationItem>
          );
        })}
        {visible.includes(TlcStepId.START_TLC) ? (
          <TeleconsultationValidationItem
            item={TlcStepId.START_TLC}
            index={checklistSteps.length + 1}
            title={t('TLC_ACCESS_WAITING_ROOM')}
            isValidated={false}
            isDetailsShown
            onLayout={follow(TlcStepId.START_TLC)}
          >
            <StartTlcButton {...startState} isFree={isFree} price={price} onPress={start} />
          </TeleconsultationValidationItem>
        ) : null}
      </ScrollView>
    </PanelScreen>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 600,
    alignSelf: 'center',
    padding: sizes.appPadding,
    paddingBottom: heightBottomTab + 24,
  },
});
