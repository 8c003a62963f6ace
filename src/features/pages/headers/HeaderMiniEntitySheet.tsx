import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { BackButton } from '@/components/atoms/BackButton';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { EntityPicture } from '@/components/entity/card/EntityPicture';
import { FavoritesIcon } from '@/components/entity/favorites/FavoritesIcon';
import type { CardHcd } from '@/models/CardHcd';
import { getAvatarURL } from '@/services/pictures';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';
import { entityName } from './entityName';
import { PictureViewer } from './PictureViewer';
import { HEADER_HEIGHT } from './usePatHeaderSheetAnimation';

export interface HeaderMiniEntitySheetProps {
  cardHcd: CardHcd;
  isCenter: boolean;
  /** Moves the bar in and out. */
  anmS: AnimatedStyle<ViewStyle>;
  onBackPress: () => void;
}

/** The bar over the page: the way back, and whose page it is once the large header has gone. */
export function HeaderMiniEntitySheet({ cardHcd, isCenter, anmS, onBackPress }: HeaderMiniEntitySheetProps) {
  const [isViewerOpen, setViewerOpen] = useState(false);
  const mainPicture = getAvatarURL(cardHcd.publicInformation.mainPicture?.s3Id);
  return (
    <View pointerEvents="box-none" style={styles.bar}>
      {/* Readers and keyboards find the same in the large header, which never leaves for them. */}
      <Animated.View aria-hidden pointerEvents="box-none" style={[StyleSheet.absoluteFill, anmS]}>
        <LinearGradient {...colors.gradientHeader} style={StyleSheet.absoluteFill} />
        <View pointerEvents="box-none" style={styles.content}>
          <TouchableOpacity focusable={false} disabled={!mainPicture} onPress={() => setViewerOpen(true)}>
            <EntityPicture cardHcd={cardHcd} size={60} testID="HeaderMiniEntitySheet/DemoFlag" />
          </TouchableOpacity>
          <Text bold white numberOfLines={1} style={styles.name}>
            {entityName(cardHcd, isCenter)}
          </Text>
        </View>
      </Animated.View>
      <View pointerEvents="box-none" style={styles.buttons}>
        <BackButton testID="EntitySheet/back" onPress={onBackPress} />
        <FavoritesIcon cardHcd={cardHcd} testID="header-mini" />
      </View>
      {isViewerOpen ? <PictureViewer pictures={[mainPicture]} onClose={() => setViewerOpen(false)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, zIndex: 2, width: '100%', height: HEADER_HEIGHT, overflow: 'hidden' },
  content: {
    position: 'absolute',
    bottom: 10,
    left: TOUCH_TARGET,
    right: TOUCH_TARGET + 10,
    flexDirection: 'row',
    alignItems: 'center',
  },
  name: { flex: 1, marginLeft: 10, fontSize: normalize(14) },
  buttons: {
    position: 'absolute',
    bottom: 20,
    width: '100%',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingRight: 10,
  },
});
