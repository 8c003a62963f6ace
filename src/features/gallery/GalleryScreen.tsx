/*
 * Switches between pages of sample components with a wrapping bar of tabs. The chosen tab is the
 * single piece of state, and it decides what is drawn under the bar: the sheet and screens pages
 * directly, the tabs listed in sections inside a scroll view, and the two list tabs through
 * ManyRows. The lists stay out of the scroll view, which lets them do their own scrolling.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { BookingSection } from './BookingSection';
import { ButtonsSection } from './ButtonsSection';
import { ContentsSection } from './ContentsSection';
import { FormsSection } from './FormsSection';
import { IndicatorsSection } from './IndicatorsSection';
import { LayoutSection } from './LayoutSection';
import { ManyRows } from './ManyRows';
import { OverlaysSection } from './OverlaysSection';
import { PicturesSection } from './PicturesSection';
import { RestingSheetPage } from './RestingSheetPage';
import { RowsSection } from './RowsSection';
import { ScreensPage } from './ScreensPage';
import { TextsSection } from './TextsSection';

/**
 * The order of the keys is the order of the tabs, and each key ends up in a testID, such as
 * Gallery/forms. A key added here with neither an entry in sections nor a branch in GalleryScreen
 * falls through to ManyRows.
 */
const tabs = {
  components: 'Composants',
  forms: 'Formulaires',
  contents: 'Contenus',
  screens: 'Écrans sans route',
  sheet: 'Panneau',
  kitList: '1 000 lignes',
  bareList: 'Liste nue',
} as const;
type Tab = keyof typeof tabs;

const Components = () => (
  <>
    <OverlaysSection />
    <TextsSection />
    <ButtonsSection />
    <IndicatorsSection />
    <RowsSection />
    <LayoutSection />
    <PicturesSection />
  </>
);

/**
 * Partial because screens, sheet, kitList and bareList are drawn elsewhere; a missing key is what
 * sends them there. These elements are created once when the module loads, but their components
 * mount only when the tab is shown.
 */
const sections: Partial<Record<Tab, ReactNode>> = {
  components: <Components />,
  forms: <FormsSection />,
  contents: (
    <>
      <ContentsSection />
      <BookingSection />
    </>
  ),
};

/** The kit on one page, for those who build the app. */
export function GalleryScreen() {
  const [tab, setTab] = useState<Tab>('components');
  // The key on ScrollView and ManyRows forces a new mount when the tab changes. Without it, going
  // from forms to contents would keep the same scroll view and its position. The price is that
  // local state, such as what was typed in the form, goes when the tab is left.
  return (
    <View style={styles.page}>
      <View style={styles.tabs} accessibilityRole="tablist">
        {(Object.keys(tabs) as Tab[]).map((name) => (
          <TouchableOpacity
            key={name}
            testID={`Gallery/${name}`}
            accessibilityRole="tab"
            aria-selected={name === tab}
            style={[styles.tab, name === tab && styles.current]}
            onPress={() => setTab(name)}
          >
            <Typography type={name === tab ? 'bold' : 'body'}>{tabs[name]}</Typography>
          </TouchableOpacity>
        ))}
      </View>
      {tab === 'sheet' ? (
        <RestingSheetPage />
      ) : tab === 'screens' ? (
        <ScreensPage />
      ) : tab in sections ? (
        <ScrollView key={tab} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {sections[tab]}
        </ScrollView>
      ) : (
        <ManyRows key={tab} isBare={tab === 'bareList'} />
      )}
    </View>
  );
}

/**
 * Three tabs at 33% fit on a line and flexGrow shares out the rest, so seven tabs make lines of
 * three, three and one, the last one stretched over the full width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: colors.trueWhite },
  tab: {
    flexBasis: '33%',
    flexGrow: 1,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  current: { borderBottomWidth: 2, borderBottomColor: colors.primary },
  content: { padding: 12 },
});
