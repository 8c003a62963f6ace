import { View } from 'react-native';
import { StylesPatAppointmentsItems } from '@/components/appointments/StylesPatAppointmentsItems';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

/** In place of the way to the practice. */
export const VideoCallInformation = ({ isOver }: { isOver: boolean }) => (
  <View style={StylesPatAppointmentsItems.containerBlock}>
    <TitleIcon
      title={t('tlc')}
      iconType="FontAwesome"
      iconName="video-camera"
      iconSize={20}
      iconColor={colors.primary}
      titleStyle={{ color: colors.txtBlack }}
      texts={[
        isOver
          ? undefined
          : `Vous n'avez pas à vous déplacer. Lancez l'appel depuis « ${t('appointments_list_title')} », dès 15 minutes avant l'heure.`,
      ]}
    />
  </View>
);
