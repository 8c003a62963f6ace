// Only the gallery uses this file.
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import type { IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/**
 * The title is also the React key of the step, so two steps of one form must not share a title.
 */
export interface FormStep {
  iconName: string;
  iconType?: IconType;
  title: string;
  /**
   * Called as a plain function for each step at each render, not mounted as a component: a hook
   * used directly in it would count as one of the form's own.
   */
  content: () => ReactNode;
}

/** All steps of a form, one under the other; the current one stands out, and "Suivant" goes on to the next. */
export function StepByStepForm({ steps }: { steps: FormStep[] }) {
  // Index of the step that stands out. With three steps, presses take it 0, 1, 2, and it then
  // stays at 2.
  const [current, setCurrent] = useState(0);
  // Steps that are not current stay mounted and usable, only dimmed, so what was typed in them is
  // kept.
  return (
    <View style={styles.list}>
      {steps.map(({ iconName, iconType, title, content }, index) => (
        <View
          key={title}
          style={[styles.step, index !== current && styles.other]}
          aria-current={index === current ? 'step' : undefined}
        >
          <Text icon={{ name: iconName, type: iconType }} style={styles.title}>
            {title}
          </Text>
          {content()}
          <Button
            primary
            text={t('next')}
            onPress={() => setCurrent((step) => Math.min(step + 1, steps.length - 1))}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%' },
  step: { width: '100%', gap: 10, paddingVertical: 10, marginVertical: 10 },
  other: { opacity: 0.5 },
  title: { fontFamily: fonts.semiBold, fontSize: 16, color: colors.txtBlack },
});
