import { NavigationRouteContext, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Button2 } from '@/forms/inputs/Button2';
import { colors } from '@/theme/colors';
import { screens } from './screens';

/** The screens that no route leads to: one opens over the whole gallery, as its route would show it. */
export function ScreensPage() {
  const route = useRoute();
  const [opened, setOpened] = useState('');
  const row = screens.find(({ name }) => name === opened);
  if (!row) {
    return (
      <ScrollView contentContainerStyle={styles.list}>
        {screens.map(({ name }) => (
          <Button2 key={name} testID={`Gallery/Screen/${name}`} text={name} onPress={() => setOpened(name)} />
        ))}
      </ScrollView>
    );
  }
  const { name, params, screen } = row;
  return (
    <View style={styles.page}>
      <Button2 testID="Gallery/closeScreen" text={`Fermer ${name}`} onPress={() => setOpened('')} />
      <View style={styles.screen}>
        <NavigationRouteContext value={{ ...route, name, params }}>{screen}</NavigationRouteContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, padding: 12 },
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
  screen: { flex: 1 },
});
