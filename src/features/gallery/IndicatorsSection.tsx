/*
 * Lays out avatars, badges, tab bar items, spinners, progress displays and timers with fixed
 * props, under one section for profiles and counts and another for waiting. No state is held here,
 * so whatever moves does so inside the components shown. Loading, LoadingOverlay and SplashScreen
 * are each put in a box of set height, which bounds the room they take in the middle of a long
 * page.
 */
import { StyleSheet, View } from 'react-native';
import { LogoGlyph } from '@/assets/illustrations/LogoGlyph';
import { BadgeNumber } from '@/components/atoms/BadgeNumber';
import { Loading } from '@/components/atoms/Loading';
import { LoadingOverlay } from '@/components/atoms/LoadingOverlay';
import { Spinner } from '@/components/atoms/Spinner';
import { Avatar } from '@/components/molecules/Avatar';
import { AvatarPro } from '@/components/molecules/AvatarPro';
import { Badge } from '@/components/molecules/Badge';
import { ProgressBar } from '@/components/molecules/ProgressBar';
import { SplashScreen } from '@/components/molecules/SplashScreen';
import { StepDotProgress } from '@/components/molecules/StepDotProgress';
import { Timer } from '@/components/molecules/Timer';
import { TabBarItemWithText } from '@/components/organisms/TabBarItemWithText';
import { colors } from '@/theme/colors';
import { LONG_TEXT, patients } from './samples';
import { Section } from './Section';

/**
 * One hour is 3,600,000 ms. The date is worked out once, when the module loads, so the timer gets
 * the same object at each render. If the section is first shown ten minutes after that, the start
 * it receives already lies 70 minutes back.
 */
const sinceAnHour = new Date(Date.now() - 3_600_000);

export function IndicatorsSection() {
  // Avatars are keyed by first name, so two sample patients must not share one; index 1 selects
  // the second alone. AvatarPro appears twice to cover both ways of feeding it, a user object or
  // an s3id. The two timers do the same: one gets a number of minutes with reverse, the other a
  // start date. The progress samples stand at 3 of 10 and at step 2 of 4.
  return (
    <>
      <Section title="Profils et compteurs">
        <View style={styles.row}>
          {patients.map((patient, index) => (
            <Avatar
              key={patient.firstName}
              patient={patient}
              upper
              withUsername
              selected={index === 1}
              sizeBadge={50}
              styleText={{ fontSize: 18 }}
            />
          ))}
          <AvatarPro user={{ userProInformation: { firstName: 'Marie' } }} />
          <AvatarPro s3id="2001" />
          <Badge value="3" />
          <Badge value="2" color="green" animate animatedOptions={{ color: colors.secondary }} />
          <BadgeNumber number={4} />
          <BadgeNumber number={12} styles={{ backgroundColor: colors.primary }} />
        </View>
        <View style={[styles.row, styles.spread]}>
          <TabBarItemWithText CustomIcon={LogoGlyph} iconSize={26} iconText="Accueil" isCurrent />
          <TabBarItemWithText iconName="search" iconType="MaterialIcons" iconSize={28} iconText="Recherche" />
          <TabBarItemWithText iconName="file-medical" iconType="FontAwesome5" iconSize={28}>
            <BadgeNumber number={3} styles={styles.tabBadge} />
          </TabBarItemWithText>
        </View>
      </Section>

      <Section title="Attente">
        <View style={[styles.row, styles.spread]}>
          <Spinner size="small" color={colors.primary} />
          <Spinner color={colors.secondary} />
          <View style={{ width: 40, height: 40 }}>
            <Loading color={colors.txtBlack} />
          </View>
        </View>
        <Spinner text="Nous cherchons les disponibilités de votre praticien" />
        <ProgressBar progression={{ completed: 3, total: 10 }} backColor={colors.lightSemiGrey} />
        <StepDotProgress total={4} step={2} />
        <View style={[styles.row, styles.spread]}>
          <Timer numberOfMinutes={5} reverse styleText={{ color: colors.txtBlack }} />
          <Timer startDate={sinceAnHour} styleText={{ color: colors.txtBlack }} />
        </View>
        <View style={{ height: 220 }}>
          <LoadingOverlay text={LONG_TEXT} />
        </View>
        <View style={{ height: 220 }}>
          <SplashScreen />
        </View>
      </Section>
    </>
  );
}

/**
 * The tab badge is centred on the right edge of its parent: left at 100% puts its left side on
 * that edge, then a margin of -10, half of its width of 20, pulls it back. A new width needs a new
 * margin. In row, the gap of 12 also separates the lines once the items wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  spread: { justifyContent: 'space-around' },
  tabBadge: { position: 'absolute', top: 0, left: '100%', width: 20, height: 20, marginLeft: -10 },
});
