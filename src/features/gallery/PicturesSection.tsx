/*
 * Shows illustrations, then pictures from several kinds of source, then four tall walkthrough
 * panels on a gradient. No state is held, and the pictures cover the cases a caller meets: an
 * address made by getAvatarURL, a source with a defaultImage beside it, a default image used as
 * the source itself, and a name that is 'unknown'. The panels follow the titled section instead of
 * sitting inside it.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '@/assets/illustrations/EmptyResult';
import { Logo } from '@/assets/illustrations/Logo';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { SignUp } from '@/assets/illustrations/SignUp';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { TransitionView } from '@/components/atoms/TransitionView';
import { Image } from '@/components/molecules/Image';
import { NoResult } from '@/components/molecules/NoResult';
import { WalkComponent } from '@/components/organisms/WalkComponent';
import { AppConstants } from '@/models/constants/appConstants';
import { getAvatarURL, getDefaultImage } from '@/services/pictures';
import { colors } from '@/theme/colors';
import { Section } from './Section';

export function PicturesSection() {
  // In the mapped panels, the flags follow the name and not the position: only walk2 gets alias
  // and only walk3 gets isEnd, so walk1 and walk4 have both false, and reordering the array would
  // not move the flags. Just the index given to TransitionView depends on the order. The press
  // handler is empty, so a press leads nowhere here.
  return (
    <>
      <Section title="Images">
        <View style={styles.row}>
          <Logo width={64} height={64} />
          <View style={styles.wordmark}>
            <ProductWordmark width={150} height={49} />
          </View>
        </View>
        <View style={styles.row}>
          <Image source={{ uri: getAvatarURL('portrait_2001') }} style={styles.picture} />
          <Image source={{ uri: '' }} defaultImage={getDefaultImage()} style={styles.picture} />
          <Image source={getDefaultImage(AppConstants.CENTER)} style={styles.picture} />
          <Image source={{ uri: getAvatarURL('unknown') }} style={styles.picture} />
        </View>
        <SignUp height={200} />
        <EmptyResult height={200} />
        <NoResult />
      </Section>

      {['walk1', 'walk2', 'walk3', 'walk4'].map((img, index) => (
        <TransitionView key={img} index={index}>
          <LinearGradient {...colors.gradientHeader} style={styles.walk}>
            <WalkComponent
              img={img}
              main={'Votre téléconsultation \n à tout moment'}
              sub="Besoin d’un diagnostic rapidement avec votre médecin, sans vous déplacer ?"
              alias={img === 'walk2'}
              isEnd={img === 'walk3'}
              onPress={() => {}}
            />
          </LinearGradient>
        </TransitionView>
      ))}
    </>
  );
}

/**
 * A radius of 32 is half of 64 and makes the pictures round, so the three numbers change together.
 * The panels need a height of their own, as a scrolling page gives them none to fill.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  wordmark: { padding: 12, borderRadius: 12, backgroundColor: colors.primary },
  picture: { width: 64, height: 64, borderRadius: 32, backgroundColor: colors.background },
  walk: { height: 720, marginBottom: 16 },
});
