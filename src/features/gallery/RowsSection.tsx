/*
 * Shows a search bar, icon rows, a card and several lists, all fed with constants. State sits in
 * two places: the search text in RowsSection, where any typed character turns on the loading
 * display without starting a search, and the paging in Pages, which imitates a slow source with a
 * timer. The lists have their own scrolling turned off, which leaves it to the page around them.
 */
import { useState } from 'react';
import { Separator } from '@/components/atoms/Separator';
import { SeparatorPadding } from '@/components/atoms/SeparatorPadding';
import { Typography } from '@/components/atoms/Typography';
import { Card } from '@/components/molecules/Card';
import { FlatList } from '@/components/molecules/FlatList';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { RowIcon } from '@/components/molecules/RowIcon';
import { SectionList } from '@/components/molecules/SectionList';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import { colors } from '@/theme/colors';
import { LONG_TEXT } from './samples';
import { Section } from './Section';

/**
 * With 25 results and pages of ten, the list grows from 10 to 20 and then to 25, so the last page
 * brings only five.
 */
const results = Array.from({ length: 25 }, (_, index) => `Résultat ${index + 1}`);
/**
 * The time is shown with slice(11), which skips the ten characters of the day and the T: the first
 * entry gives '11:00'.
 */
const documents = ['2026-03-02T11:00', '2026-03-02T09:00', '2026-03-01T08:00'].map((creationDate) => ({
  creationDate,
}));

/** Ten more at each press, until the last page comes back short. */
function Pages() {
  const [length, setLength] = useState(10);
  const [isLoading, setIsLoading] = useState(false);
  return (
    <FlatList
      data={results.slice(0, length)}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Typography style={{ padding: 6 }}>{item}</Typography>}
      ItemSeparatorComponent={Separator}
      scrollEnabled={false}
      isLoading={isLoading}
      paginate={(page) => {
        // Raised before the wait and lowered in the same callback that lengthens the list, so the
        // loading state lasts the full 800 ms.
        setIsLoading(true);
        setTimeout(() => {
          // Worked out from the page number and not from the previous length, so asking twice for
          // the same page adds nothing. Page 1 gives (1 + 1) * 10 = 20; page 2 gives 30, and slice
          // stops at the 25 there are.
          setLength((page + 1) * 10);
          setIsLoading(false);
        }, 800);
      }}
    />
  );
}

export function RowsSection() {
  const [search, setSearch] = useState('');
  // The renderer of SectionList looks for a title first, then for a creationDate, and falls back
  // to an empty text when an item has neither. The first FlatList has no data, so its null
  // renderItem has no item to draw and withEmptyMessage can be seen.
  return (
    <>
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
          texts={['Mardi 12 janvier à 14 h 30', '', LONG_TEXT]}
        />
        <Card>
          <Typography>{LONG_TEXT}</Typography>
        </Card>
        <SeparatorPadding />
      </Section>

      <Section title="Listes">
        <FlatList data={[]} renderItem={null} withEmptyMessage scrollEnabled={false} />
        <Pages />
        <SectionList
          data={documents}
          numColumns={2}
          scrollEnabled={false}
          renderItem={({ item }) => (
            <Typography style={{ flex: 1, padding: 6 }}>
              {'title' in item ? item.title : 'creationDate' in item ? item.creationDate.slice(11) : ''}
            </Typography>
          )}
        />
      </Section>
    </>
  );
}
