/*
 * Renders one long page of the app's components, grouped in sections, with sample texts chosen to
 * strain the layout. The samples at the top are constant and are turned into elements by `map`, so
 * adding an entry there adds one to the page. Nearly all of it is static. Only the search field
 * and the steps hold state here, the first in `Components` and the second in `Progress`. Handlers
 * without a purpose on this page are empty functions, given so that the component has something to
 * call.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '@/assets/illustrations/EmptyResult';
import { Logo } from '@/assets/illustrations/Logo';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { SignUp } from '@/assets/illustrations/SignUp';
import { BadgeNumber } from '@/components/atoms/BadgeNumber';
import { Button } from '@/components/atoms/Button';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { LoadingOverlay } from '@/components/atoms/LoadingOverlay';
import { Separator } from '@/components/atoms/Separator';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { TextIcon } from '@/components/atoms/TextIcon';
import { TransitionView } from '@/components/atoms/TransitionView';
import { Typography } from '@/components/atoms/Typography';
import { Avatar } from '@/components/molecules/Avatar';
import { Badge } from '@/components/molecules/Badge';
import { Card } from '@/components/molecules/Card';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { HorizontalProgress } from '@/components/molecules/HorizontalProgress';
import { NoResult } from '@/components/molecules/NoResult';
import { ProgressBar } from '@/components/molecules/ProgressBar';
import { RowIcon } from '@/components/molecules/RowIcon';
import { StepDotProgress } from '@/components/molecules/StepDotProgress';
import { Timer } from '@/components/molecules/Timer';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { WalkComponent } from '@/components/organisms/WalkComponent';
import { Button2 } from '@/forms/inputs/Button2';
import { Switch } from '@/forms/inputs/Switch';
import { colors, randomColorsArray } from '@/theme/colors';
import { Section } from './Section';

/**
 * Long enough to wrap over several lines, with a hyphenated name that tests where a line may
 * break. The texts, a card, the title with an icon and the steps all use it.
 */
const LONG =
  'Votre téléconsultation avec le Docteur Anne-Sophie de La Rochefoucauld-Montmorency commence dans quelques instants.';
/**
 * For a button, where the question is how a label that may not fit is cut or wrapped, here both at
 * rest and while loading.
 */
const LONG_LABEL = 'Confirmer mon rendez-vous de téléconsultation';

/**
 * One glyph from each icon family, so a font that failed to load shows as a gap in the row. The
 * family serves as React key below, so a second glyph of the same family would need another key.
 */
const glyphs: [IconType, string][] = [
  ['Ionicons', 'home'],
  ['FontAwesome5', 'user-md'],
  ['FontAwesome', 'calendar'],
  ['MaterialCommunityIcons', 'pill'],
  ['MaterialIcons', 'place'],
  ['AntDesign', 'heart'],
  ['Fontisto', 'doctor'],
  ['Entypo', 'phone'],
  ['SimpleLineIcons', 'shield'],
];

/**
 * The names cover a space, a hyphen and a small accented first letter, cases that matter for
 * initials and for `upper`. They also serve as React keys and so have to differ.
 */
const patients = ['Anne Sophie', 'Jean-Paul', 'élodie'].map((firstName, index) => ({
  firstName,
  // The index picks a different colour for each patient. The empty string covers an index beyond
  // the end of the array, which the type checker can't rule out.
  getColor: () => randomColorsArray[index] ?? '',
}));

/**
 * Each step carries its title and two renderers, one for while it is being done and one for
 * afterwards. The list has three entries, so the indexes run from 0 to 2, and 2 is what
 * `theLastStepToShown` gets below.
 */
const steps = ['Motif', 'Date et heure', 'Patient'].map((title) => ({
  title,
  renderDoing: () => <Typography>{LONG}</Typography>,
  renderDone: () => <Typography>Choisi</Typography>,
}));

/**
 * Owns the current step apart from `Components`, so that moving between steps renders this block
 * again and not the whole page.
 */
function Progress() {
  // Starts at the first step. At 1 the error is a text, at 0 and 2 it is `false`, so moving to the
  // second step and on shows the error come and go.
  const [current, setCurrent] = useState(0);
  return (
    <View style={styles.ground}>
      <HorizontalProgress
        steps={steps}
        currentStep={current}
        theLastStepToShown={2}
        error={current === 1 && 'Ce créneau vient d’être réservé.'}
        showStep={(index, open) => {
          // The state is set here because `HorizontalProgress` is told its step through
          // `currentStep`. It leaves the opening to this handler too: without the call to `open`
          // the step would be current but not opened.
          setCurrent(index);
          open();
        }}
      />
    </View>
  );
}

/** Every component in its states, with texts that are longer than one hopes. */
export function Components() {
  // The field is controlled by this text, and its busy state follows from it: an empty field is at
  // rest, and a single letter is enough to show it loading.
  const [search, setSearch] = useState('');
  // Values are picked to show a contrast within one row. The counters hold 4 and 12, for one digit
  // and two; of the avatars only index 1 is selected; the progress stands at 3 of 10 and the dots
  // at 2 of 4. `TitleIcon` gets an empty text between two others, to show what becomes of it. Of
  // the four walk pages, `walk2` alone has `alias` and `walk3` alone has `isEnd`, so the first and
  // the last show the plain form. Their names double as React keys and must stay distinct.
  return (
    <>
      <Section title="Textes">
        <Text pageTitle>Titre d’une page</Text>
        <Text pageSubTitle>Sous-titre d’une page, plus discret</Text>
        <Text h1>Titre de niveau 1</Text>
        <Text h2>Titre de niveau 2</Text>
        <Text h4 icon={{ name: 'calendar', type: 'FontAwesome' }} style={{ color: colors.txtBlack }}>
          Titre avec icône
        </Text>
        <Text style={{ color: colors.txtBlack }}>{LONG}</Text>
        <Text red>Une erreur à corriger</Text>
        <Text primary onPress={() => {}}>
          Un lien
        </Text>
        <Text loading />
        <Typography type="bold" fontSize={14}>
          Texte gras
        </Typography>
        <TextIcon iconName="map-marker">{LONG}</TextIcon>
      </Section>

      <Section title="Boutons">
        <Button primary text={LONG_LABEL} />
        <Button secondary text="Prendre rendez-vous" icon="calendar" />
        <Button primary text="Envoi du document" loading={42.3} />
        <Button secondary disabled text="Indisponible" />
        <Button cta text="Appel à l’action" />
        <Button underline text="Passer l’introduction" styleText={{ color: colors.txtBlack }} />
        <Button2 text="Valider" />
        <Button2 text={LONG_LABEL} loading />
        <Button2 text="Valider" disabled />
        <Switch label="Uniquement les praticiens qui me connaissent" />
        <Switch value label="Activé" />
      </Section>

      <Section title="Icônes">
        <View style={styles.row}>
          {glyphs.map(([type, name]) => (
            <Icon key={type} type={type} name={name} size={24} color={colors.greyIcon} />
          ))}
        </View>
      </Section>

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
          <Badge value="3" />
          <Badge value="2" color="green" animate animatedOptions={{ color: colors.secondary }} />
          <BadgeNumber number={4} />
          <BadgeNumber number={12} styles={{ backgroundColor: colors.primary }} />
        </View>
      </Section>

      <Section title="Attente">
        <View style={styles.row}>
          <Spinner size="small" color={colors.primary} />
          <Spinner color={colors.secondary} />
        </View>
        <Spinner text="Nous cherchons les disponibilités de votre praticien" />
        <ProgressBar progression={{ completed: 3, total: 10 }} backColor={colors.lightSemiGrey} />
        <StepDotProgress total={4} step={2} />
        <Timer numberOfMinutes={5} reverse styleText={{ color: colors.txtBlack }} />
        <View style={styles.overlay}>
          <LoadingOverlay text="Chargement de vos documents" />
        </View>
      </Section>

      <Section title="Lignes et recherche">
        <HeaderSearchBar
          autoFocus={false}
          loading={search.length > 0}
          placeholder="Nom, spécialité, centre…"
          value={search}
          onChangeText={setSearch}
        />
        <RowIcon text="Autour de moi" iconName="locate" onPress={() => {}} iconRight rightLabel="Lyon" />
        <Separator />
        <RowIcon
          text="Recherche de votre position dans toute la région"
          iconName="locate"
          onPress={() => {}}
          disable
        />
        <Separator />
        <RowIcon text="Indisponible" onPress={() => {}} fullDisable iconRight />
        <TitleIcon
          title="Ajouter à l’agenda"
          iconName="calendar"
          iconType="FontAwesome"
          iconColor={colors.primary}
          iconSize={18}
          texts={['Mardi 12 janvier à 14 h 30', '', LONG]}
        />
        <Card>
          <Typography>{LONG}</Typography>
        </Card>
      </Section>

      <Section title="Étapes">
        <Progress />
      </Section>

      <Section title="Images">
        <View style={styles.row}>
          <Logo width={64} height={64} />
          <View style={styles.wordmark}>
            <ProductWordmark width={150} height={49} />
          </View>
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
 * `overlay` and `walk` have fixed heights because their content is made to fill a screen, while
 * here it stands in a scrolling column that gives it no height. `wordmark` puts the primary colour
 * behind the product's name, and `row` wraps, so that a narrow window moves items to the next line
 * instead of cutting them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  ground: { padding: 10, backgroundColor: colors.background },
  overlay: { height: 220 },
  wordmark: { padding: 12, borderRadius: 12, backgroundColor: colors.primary },
  walk: { height: 720, marginBottom: 16 },
});
