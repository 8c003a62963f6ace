/*
 * Shows two step-by-step components, then a set of layout containers filled with short texts.
 * Progress is the only part with state: it owns the current step of HorizontalProgress, whereas
 * StepByStepForm is given its steps and nothing else. All the layout samples but the pinchable one
 * sit in a tinted box 48 high, so the eye can tell where the content lands inside its container.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationTopBarContainer } from '@/components/atoms/NavigationTopBarContainer';
import { Typography } from '@/components/atoms/Typography';
import { ViewBlur } from '@/components/atoms/ViewBlur';
import { ViewCenter } from '@/components/atoms/ViewCenter';
import { ViewColumn } from '@/components/atoms/ViewColumn';
import { ViewContainer } from '@/components/atoms/ViewContainer';
import { ViewInline } from '@/components/atoms/ViewInline';
import { ViewPinchable } from '@/components/atoms/ViewPinchable';
import { HorizontalProgress } from '@/components/molecules/HorizontalProgress';
import { Layout } from '@/components/molecules/Layout';
import { StepByStepForm } from '@/components/molecules/StepByStepForm';
import { colors } from '@/theme/colors';
import { LONG_TEXT } from './samples';
import { Section } from './Section';

/**
 * Each step carries two renderers, the long text for renderDoing and a single word for renderDone.
 * As the array is built outside the component, it and its functions stay the same from one render
 * to the next.
 */
const steps = ['Motif', 'Date et heure', 'Patient'].map((title) => ({
  title,
  renderDoing: () => <Typography>{LONG_TEXT}</Typography>,
  renderDone: () => <Typography>Choisi</Typography>,
}));

function Progress() {
  const [current, setCurrent] = useState(0);
  // Steps count from 0, so the last of the three is 2, the value given to theLastStepToShown. The
  // error prop is false except when current is 1: only 'Date et heure' gets the message, and
  // moving to another step takes it away.
  return (
    <View style={styles.ground}>
      <HorizontalProgress
        steps={steps}
        currentStep={current}
        theLastStepToShown={2}
        error={current === 1 && 'Ce créneau vient d’être réservé.'}
        showStep={(index, open) => {
          // The index has to be stored here, since currentStep is read from this state. The open
          // function comes from HorizontalProgress as an argument and is called right after.
          setCurrent(index);
          open();
        }}
      />
    </View>
  );
}

/**
 * Here content is a function, not an element, so the text is built only when it is called.
 */
const formSteps = ['Vos informations', 'Votre praticien'].map((title) => ({
  iconName: 'person',
  title,
  content: () => <Typography>{LONG_TEXT}</Typography>,
}));

export function LayoutSection() {
  // In the mapped layouts, one word serves as key, as second option after 'row' and as both texts,
  // so each box names the option that placed its content.
  return (
    <>
      <Section title="Étapes">
        <Progress />
        <StepByStepForm steps={formSteps} />
      </Section>

      <Section title="Mise en page">
        <View style={styles.box}>
          <NavigationTopBarContainer />
        </View>
        {['right', 'left', 'contain', 'space'].map((word) => (
          <Layout key={word} options={['row', word]} containerStyle={styles.box}>
            <Typography>{word}</Typography>
            <Typography>{word}</Typography>
          </Layout>
        ))}
        <View style={styles.box}>
          <ViewCenter>
            <Typography>Au centre</Typography>
          </ViewCenter>
        </View>
        <View style={styles.box}>
          <ViewContainer>
            <ViewInline>
              <Typography>Une ligne, </Typography>
              <ViewColumn>
                <Typography>puis une</Typography>
                <Typography>colonne</Typography>
              </ViewColumn>
            </ViewInline>
          </ViewContainer>
        </View>
        <View style={styles.box}>
          <ViewBlur blur>
            <Typography>Sous un voile</Typography>
          </ViewBlur>
        </View>
        <ViewPinchable>
          <Typography>À étirer avec deux doigts</Typography>
        </ViewPinchable>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  ground: { padding: 10, backgroundColor: colors.background },
  box: { height: 48, backgroundColor: colors.lightBlue },
});
