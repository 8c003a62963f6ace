import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { serialActions } from '@core/serial/serialActions';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { ModalOverlay } from '@/components/organisms/ModalOverlay';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { dynamicConfig } from '@/config/environments';
import { getEnv, isQA } from '@/config/getEnv';
import { LocalStaticDevStorage } from '@/config/localStaticDevStorage';
import { useAppSelector } from '@/hooks/store';
import { setCurrentUser, userLogout } from '@/models/session';
import { getRouteName, resetNavigationStack } from '@/navigation/navigation';
import { getApplicationTypeForBackend } from '@/services/device';
import { ReduxStore } from '@/services/handles';
import { sharedActions } from '@/store/resourceActions';
import { firstLaunchAction } from '@/store/slices/globalActions';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { devSwitchEnv } from './devSwitchEnv';

const testAccount = () => ({ username: getEnv('DEV_USERNAME'), password: getEnv('DEV_PASSWORD') });

/** Signs out whoever is signed in, and the build's test patient in. */
function signInTestPatient(): void {
  const login = {
    ...testAccount(),
    type: 'PATIENT',
    expirationType: 'LONG',
    applicationType: getApplicationTypeForBackend(),
  };
  ReduxStore.current?.dispatch(
    serialActions.serial([
      () => new Promise<void>((resolve) => userLogout(resolve)),
      () => sharedActions.usersLoginActions.create(login, { isListDst: false }),
      () => firstLaunchAction(false),
      (state: RootState) => {
        setCurrentUser(state.users.item);
        resetNavigationStack();
      },
    ]),
  );
}

function Environments({ onChosen }: { onChosen: () => void }) {
  const current = LocalStaticDevStorage.get('ENV');
  const change = (environment: string) =>
    userLogout(() => {
      onChosen();
      devSwitchEnv(environment);
    });
  return (
    <View style={styles.environments}>
      {Object.entries(dynamicConfig).map(([environment, { NAME }]) => {
        const isCurrent = environment === current;
        return (
          <TouchableOpacity
            key={environment}
            testID={`dev/SwitchEnv-${environment}`}
            onPress={() => change(environment)}
            style={[styles.environment, isCurrent && styles.current]}
          >
            <Text bold={isCurrent} style={{ color: isCurrent ? colors.secondary : colors.trueWhite }}>
              {isCurrent ? `${NAME.toUpperCase()}  ⬅️` : NAME}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/** For those who develop and test the app: other builds draw nothing here. */
export function DevMenuOverlay() {
  const [isOpen, setOpen] = useState(false);
  const isSheetOpen = useAppSelector((state) => Boolean(state.overlay.bottomSheet));
  if (!getEnv('IS_DEV') && !isQA()) return null;

  const close = () => setOpen(false);
  return (
    <>
      <View style={[styles.buttons, isSheetOpen ? styles.high : styles.low]}>
        <TouchableOpacity
          testID="DevMenu"
          accessibilityLabel="Menu des développeurs"
          onPress={() => setOpen(true)}
          style={styles.button}
        >
          <Text style={styles.glyph}>⚙</Text>
        </TouchableOpacity>
        <TouchableOpacity
          testID="DevMenu/ResetNavigation"
          accessibilityLabel="Redémarrer les écrans"
          onPress={resetNavigationStack}
          style={styles.button}
        >
          <Icon name="home" size={14} color={colors.trueWhite} />
        </TouchableOpacity>
        {testAccount().username ? (
          <TouchableOpacity
            testID="DevMenu/Login"
            accessibilityLabel="Connecter le patient de test"
            onPress={signInTestPatient}
            style={styles.button}
          >
            <Icon name="log-in" size={14} color={colors.trueWhite} />
          </TouchableOpacity>
        ) : null}
      </View>
      <ModalOverlay
        visible={isOpen}
        onDismiss={close}
        style={styles.panel}
        accessibilityLabel="Menu des développeurs"
      >
        <ScrollView contentContainerStyle={styles.content}>
          <Icon
            name="close"
            size={25}
            color={colors.trueWhite}
            testID="DevMenu/Close"
            accessibilityLabel="Fermer"
            onPress={close}
            pressContainerStyle={styles.close}
          />
          <Text center bold style={styles.route}>
            {getRouteName()}
          </Text>
          <Text bold style={styles.title}>
            Changement d&apos;environnement
          </Text>
          <Environments onChosen={close} />
        </ScrollView>
      </ModalOverlay>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', left: 10, flexDirection: 'row', gap: 5, height: 30, opacity: 0.7 },
  // Above what some screens let float over their lower edge.
  low: { bottom: heightBottomTab + 62 },
  // An open sheet would cover them.
  high: { top: 120 },
  button: {
    width: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.cta,
  },
  glyph: { color: colors.trueWhite, fontSize: 14 },
  panel: { width: '100%', height: '100%', paddingTop: 25 },
  content: { gap: 20, padding: 20 },
  close: { alignSelf: 'flex-end', width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center' },
  route: { color: colors.trueWhite },
  title: { color: colors.cta },
  environments: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  environment: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    paddingHorizontal: 15,
    borderRadius: TOUCH_TARGET / 2,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  current: { backgroundColor: colors.trueWhite },
});
