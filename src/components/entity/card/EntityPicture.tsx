import { StyleSheet, View } from 'react-native';
import substitutePicture from '@/assets/images/img/substitute.png';
import type { CardHcd } from '@/models/CardHcd';
import { colors } from '@/theme/colors';
import { DemoFlag } from '../page/DemoFlag';
import { AvatarProPat } from './AvatarProPat';

export interface EntityPictureProps {
  cardHcd: CardHcd;
  size: number;
  /** A substitute takes the calls: the stand-in picture says so. */
  isSubstitute?: boolean;
  /** Names the badge of a demonstration card. */
  testID?: string;
}

/** Who a card is about. A green dot says that video consultations are open now. */
export function EntityPicture({ cardHcd, size, isSubstitute, testID }: EntityPictureProps) {
  const dot = size / 4;
  return (
    <View>
      {cardHcd.professional.isDemo ? <DemoFlag isForCardHcd testID={testID} /> : null}
      <AvatarProPat
        source={cardHcd.publicInformation.mainPicture?.s3Id}
        type={cardHcd.type}
        standIn={isSubstitute ? substitutePicture : undefined}
        style={{ width: size, height: size, borderRadius: size / 2 }}
      />
      {cardHcd.settings.isPratAvailableForTlc() ? (
        <View
          accessibilityLabel="Disponible en téléconsultation"
          role="img"
          style={[styles.dot, { width: dot, height: dot, borderRadius: dot / 2 }]}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    borderWidth: 2,
    borderColor: colors.trueWhite,
    backgroundColor: colors.green,
  },
});
