import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { EntityPicture } from '@/components/entity/card/EntityPicture';
import type { CardHcd } from '@/models/CardHcd';
import { getAvatarURL } from '@/services/pictures';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { CenterCounts } from './CenterCounts';
import { entityName } from './entityName';
import { PictureViewer } from './PictureViewer';

export interface HeaderEntitySheetProps {
  cardHcd: CardHcd;
  isCenter: boolean;
  nextAvailability: string | Date | false;
  onAppointmentPress: () => void;
}

/** Who it is, and the way to an appointment. */
export function HeaderEntitySheet({
  cardHcd,
  isCenter,
  nextAvailability,
  onAppointmentPress,
}: HeaderEntitySheetProps) {
  const [isViewerOpen, setViewerOpen] = useState(false);
  const name = entityName(cardHcd, isCenter);
  const mainPicture = getAvatarURL(cardHcd.publicInformation.mainPicture?.s3Id);
  const pictures = cardHcd.getPicturesUrlList().map(({ url }) => url);
  const canBook = Boolean(nextAvailability) && cardHcd.getConsultationReasons().length > 0;
  return (
    <View style={styles.header}>
      <TouchableOpacity
        disabled={!mainPicture}
        accessible={Boolean(mainPicture)}
        accessibilityRole={mainPicture ? 'button' : undefined}
        accessibilityLabel={mainPicture ? `Agrandir la photo de ${name}` : undefined}
        onPress={() => setViewerOpen(true)}
        style={styles.picture}
      >
        <EntityPicture cardHcd={cardHcd} size={80} testID="HeaderEntitySheet/DemoFlag" />
        {pictures.length > 0 ? (
          <Text white center aria-hidden style={styles.dots}>
            {'•'.repeat(pictures.length + 1)}
          </Text>
        ) : null}
      </TouchableOpacity>
      <Text h1 white center nativeID={`PratHeader/Name/${cardHcd.id}/Dest`} style={styles.name}>
        {name}
      </Text>
      <CenterCounts cardHcd={cardHcd} isCenter={isCenter} />
      {canBook ? (
        <Button
          testID="PressStartBooking"
          text="Prendre rendez-vous"
          icon="calendar-blank"
          numberOfLines={3}
          onPress={onAppointmentPress}
          style={styles.book}
          styleText={styles.bookText}
        />
      ) : null}
      {isViewerOpen ? (
        <PictureViewer pictures={[mainPicture, ...pictures]} onClose={() => setViewerOpen(false)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The button lies half on the header, half on the panel below.
  header: { zIndex: 1, alignItems: 'center', paddingHorizontal: 24, paddingBottom: 20 },
  picture: { alignItems: 'center', maxWidth: '100%' },
  dots: { maxWidth: '100%', letterSpacing: 2 },
  name: { maxWidth: '100%', marginTop: 8, fontSize: normalize(18) },
  book: {
    maxWidth: '100%',
    marginTop: 16,
    marginBottom: -42,
    paddingHorizontal: 24,
    borderRadius: 30,
    backgroundColor: colors.secondary,
  },
  bookText: { fontFamily: fonts.semiBold, fontSize: normalize(14), color: colors.trueWhite },
});
