/*
 * Lays out the app's buttons, check box and switch in their variants: long labels on one or two
 * lines, busy, disabled, with an icon. Only the check box and the switch hold state, so that they
 * can be pressed; the buttons have no handler.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/atoms/Button';
import { CheckBox } from '@/components/atoms/CheckBox';
import { CloseButton } from '@/components/atoms/CloseButton';
import { SimpleButton } from '@/components/atoms/SimpleButton';
import { Button2 } from '@/forms/inputs/Button2';
import { Switch } from '@/forms/inputs/Switch';
import { colors } from '@/theme/colors';
import { LONG_LABEL } from './samples';
import { Section } from './Section';

export function ButtonsSection() {
  // The check box starts selected and the switch off, so both looks are visible without a press.
  const [isChecked, setIsChecked] = useState(true);
  const [isOn, setIsOn] = useState(false);
  // `loading` is given both as a number, 42.3, and as a plain flag, since a button takes either.
  // The close button sits in a box 40 high that keeps its place in the column.
  return (
    <Section title="Boutons">
      <Button primary text={LONG_LABEL} />
      <Button primary text={LONG_LABEL} numberOfLines={2} />
      <Button secondary text="Prendre rendez-vous" icon="calendar" />
      <Button primary text="Envoi du document" loading={42.3} />
      <Button secondary text="Recherche" loading />
      <Button secondary disabled text="Indisponible" />
      <Button cta text="Appel à l’action" />
      <Button underline text="Passer l’introduction" styleText={{ color: colors.txtBlack }} />
      <Button2 text="Valider" />
      <Button2 text={LONG_LABEL} loading />
      <Button2 text="Valider" disabled />
      <SimpleButton text="Texte à toucher" textStyle={{ color: colors.txtBlack }} />
      <CheckBox
        selected={isChecked}
        accessibilityLabel="Case à cocher"
        size={24}
        color={colors.primary}
        onChange={() => setIsChecked(!isChecked)}
      />
      <Switch value={isOn} onValueChange={setIsOn} label="Uniquement les praticiens qui me connaissent" />
      <View style={{ height: 40 }}>
        <CloseButton />
      </View>
    </Section>
  );
}
