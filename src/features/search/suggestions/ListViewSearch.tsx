import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SearchSuggestion } from '@core/suggestions/suggestionsSlice';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import { DemoFlag } from '@/components/entity/page/DemoFlag';
import type { CardHcd } from '@/models/CardHcd';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';
import { hasPage } from '../entityKind';
import { highlightedWords } from './highlight';

interface HighlightProps {
  item: SearchSuggestion;
  /** Whose highlighted texts make the line. */
  fields: string[];
}

const Highlight = ({ item, fields }: HighlightProps) => (
  <Typography numberOfLines={2} fontSize={15} color={colors.black} style={styles.name}>
    {fields
      .flatMap((field) => highlightedWords(item._highlightResult?.[field]?.value))
      .map(({ text, isMatch }, index) => (
        <Typography
          key={index}
          fontSize={15}
          color={isMatch ? colors.secondary : colors.black}
          fontFamily={isMatch ? fonts.bold : undefined}
        >
          {`${text} `}
        </Typography>
      ))}
  </Typography>
);

function Who({ item, cardHcd }: { item: SearchSuggestion; cardHcd?: CardHcd }) {
  const isPractitioner = item.objectType === 'practitioner';
  return (
    <>
      <View>
        {item.isDemo ? <DemoFlag isForCardHcd /> : null}
        <AvatarProPat source={item.pictureS3Id} type={item.objectType} style={styles.picture} />
        {cardHcd?.settings.isPratAvailableForTlc() ? (
          <View accessibilityLabel="Disponible en téléconsultation" role="img" style={styles.dot} />
        ) : null}
      </View>
      <View style={styles.texts}>
        <Highlight item={item} fields={isPractitioner ? ['firstName', 'lastName'] : ['name']} />
        {item.city ? (
          <Typography numberOfLines={1} color={colors.searchGrey}>
            {item.city}
          </Typography>
        ) : null}
      </View>
    </>
  );
}

export interface ListViewSearchProps {
  item: SearchSuggestion;
  /** The suggested practitioner, when video consultations are open now. */
  cardHcd?: CardHcd;
  onPress: (item: SearchSuggestion) => void;
  testID: string;
  analyticsID?: string;
}

/** One suggestion, with the typed words set off. */
export const ListViewSearch = memo(function ListViewSearch({
  item,
  cardHcd,
  onPress,
  testID,
  analyticsID,
}: ListViewSearchProps) {
  const isWho = hasPage(item);
  return (
    <TouchableOpacity
      testID={testID}
      analyticsID={analyticsID}
      style={[styles.row, isWho && styles.who]}
      onPress={() => onPress(item)}
    >
      {isWho ? <Who item={item} cardHcd={cardHcd} /> : <Highlight item={item} fields={['name']} />}
      <Icon name="arrow-forward" size={20} color={colors.black} />
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 50, paddingHorizontal: 15 },
  who: { paddingVertical: 15, paddingLeft: 10 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  dot: { ...css.greenDotOnlineIndicator, right: 1, bottom: 1, width: 13, height: 13 },
  texts: { flex: 1 },
  name: { flex: 1 },
});
