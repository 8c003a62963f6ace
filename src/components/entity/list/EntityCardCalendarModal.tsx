import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { ModalOverlay } from '@/components/organisms/ModalOverlay';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { OpenEntityCard } from '../card/EntityCard';

export interface EntityCardCalendarModalProps {
  cardHcdSelected: CardHcd;
  handleCloseCalendar: () => void;
}

/** One card of a list, larger and with its calendar, over the dimmed app. */
export const EntityCardCalendarModal = ({
  cardHcdSelected,
  handleCloseCalendar,
}: EntityCardCalendarModalProps) => (
  <ModalOverlay
    visible
    accessibilityLabel={`Disponibilités de ${cardHcdSelected.getName()}`}
    onDismiss={handleCloseCalendar}
    style={styles.content}
  >
    <ScrollView style={styles.card}>
      <OpenEntityCard item={cardHcdSelected} />
    </ScrollView>
    <TouchableOpacity accessibilityLabel={t('CLOSE')} style={styles.close} onPress={handleCloseCalendar}>
      <View style={styles.circle}>
        <Icon name="close" size={28} color={colors.trueWhite} />
      </View>
      <Typography color={colors.trueWhite} fontSize={14}>
        {t('CLOSE')}
      </Typography>
    </TouchableOpacity>
  </ModalOverlay>
);

const styles = StyleSheet.create({
  content: { height: '100%', justifyContent: 'center', gap: 24, padding: 14 },
  // Only as high as it must be: around it, the dimmed app takes the touch that closes.
  card: { flexGrow: 0, flexShrink: 1 },
  close: { alignSelf: 'center', alignItems: 'center', gap: 6 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 57,
    height: 57,
    borderWidth: 1,
    borderColor: colors.trueWhite,
    borderRadius: 28.5,
  },
});
