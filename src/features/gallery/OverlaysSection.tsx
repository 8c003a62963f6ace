/*
 * Draws one button for each entry of openers, a map from label to function, and each press opens
 * something above the page. Two routes lead there: functions of the messages service called
 * directly, and showOverlay actions dispatched to the store. Nothing opened is rendered by this
 * component itself; it hands over options, some of which carry elements and handlers that later
 * close the overlay they sit in.
 */
import { View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { Avatar } from '@/components/molecules/Avatar';
import { RowIcon } from '@/components/molecules/RowIcon';
import { PermissionRequest } from '@/components/organisms/PermissionRequest';
import { getEnv } from '@/config/getEnv';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import {
  displayMessage,
  hideModal,
  messageConfirm,
  messageSuccess,
  messageToast,
  showModal,
} from '@/services/messages';
import { hideOverlay, showOverlay, snapOverlayToIndex, type OverlayState } from '@/store/slices/overlay';
import { LONG_LABEL, LONG_TEXT, patients } from './samples';
import { Section } from './Section';

const camera = { _ID: 'CAMERA', ICON: { NAME: 'camera', FAMILY: 'FontAwesome' } };

/**
 * Serves three samples: once for a sheet that takes the height of its content, four times over for
 * one taller than the screen, and under two rows in the sheet with snap points. A change of height
 * here touches all three.
 */
const People = () => (
  <View style={{ padding: 16, gap: 12 }}>
    <Typography fontSize={16}>{LONG_TEXT}</Typography>
    {patients.map((patient) => (
      <Avatar key={patient.firstName} patient={patient} withUsername />
    ))}
  </View>
);

/** What any code can open over the app. */
export function OverlaysSection() {
  const dispatch = useAppDispatch();
  // Gives back a handler instead of dispatching at once. Calls such as hide('actionSheet') run
  // while the options are being built, so a direct dispatch would close the overlay before any
  // press. The void drops what dispatch returns.
  const hide = (name: keyof OverlayState) => () => void dispatch(hideOverlay(name));
  // A sheet opened through here must be closed under the same name, which is why its contents use
  // hide('bottomSheetV2').
  const openRootSheet = (options: object) => dispatch(showOverlay('bottomSheetV2', options));

  // Each label is also the React key and the end of the testID, so rewording one changes
  // Gallery/Open/… for that button. The values are functions, so nothing runs before the press:
  // even the support number is read at that moment.
  const openers: Record<string, () => void> = {
    Message: () => displayMessage(LONG_TEXT),
    'Message avec numéro': () =>
      displayMessage(`Une erreur est survenue. Contactez-nous au ${getEnv('SUPPORT_PHONE_NUMBER')}.`),
    Question: () => messageConfirm(LONG_TEXT, null, null, { noTraduction: true }),
    'Question avec bandeau': () =>
      showModal({
        withHeader: true,
        title: 'Votre rendez-vous',
        mainTxt: LONG_TEXT,
        validateTxt: LONG_LABEL,
        dualButton: true,
        canDismiss: false,
      }),
    // The loader closes by timer, 4,000 ms after it opens. The timer is not bound to this
    // component, so it still fires if the tab has been changed in the meantime.
    Attente: () => {
      showModal({ loader: true });
      setTimeout(hideModal, 4000);
    },
    'Succès bref': () => messageSuccess('Votre document est enregistré.'),
    'Erreur brève': () => messageToast(LONG_TEXT, {}, 'error'),
    'Avis qui reste': () => messageToast('Touchez ce message pour le fermer.', { isNotAutoClose: true }),
    // Either choice just closes the action sheet; no photo or file is picked.
    Choix: () =>
      dispatch(
        showOverlay('actionSheet', {
          photo: { text: 'Prendre une photo', onPress: hide('actionSheet') },
          file: { text: 'Choisir un fichier', onPress: hide('actionSheet') },
        }),
      ),
    'Panneau à sa hauteur': () => dispatch(showOverlay('bottomSheet', { content: <People /> })),
    'Panneau plus haut que l’écran': () =>
      dispatch(showOverlay('bottomSheet', { content: [0, 1, 2, 3].map((key) => <People key={key} />) })),
    'Panneau à crans': () =>
      openRootSheet({
        withKnob: true,
        closeIcon: true,
        content: (
          <>
            <RowIcon text="Agrandir" iconName="arrow-up" onPress={() => dispatch(snapOverlayToIndex(1))} />
            <RowIcon text="Fermer" iconName="close" onPress={hide('bottomSheetV2')} />
            <People />
          </>
        ),
      }),
    // Grant and dismissal share one handler, so the sheet closes whichever way the request ends.
    Permission: () =>
      openRootSheet({
        snapPoints: ['60%'],
        content: (
          <PermissionRequest
            permission={camera}
            onGrant={hide('bottomSheetV2')}
            onDismiss={hide('bottomSheetV2')}
          />
        ),
      }),
  };
  return (
    <Section title="Par-dessus l’application">
      {Object.entries(openers).map(([name, open]) => (
        <Button2 key={name} testID={`Gallery/Open/${name}`} text={name} onPress={open} />
      ))}
    </Section>
  );
}
