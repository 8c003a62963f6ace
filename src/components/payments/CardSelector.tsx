/*
 * Shows payment cards in one of two ways: a select field to pick the card that pays, or a list
 * where a press makes a card the default and the bin opens its options. The hook
 * useCreditCardSelected carries out what either way asks for. Local state serves the select field
 * only: the latest accepted choice, and a count of refusals that resets the field.
 */
import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { Spinner } from '@/components/atoms/Spinner';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Select } from '@/forms/inputs/Select';
import type { User } from '@/models/User';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, touchSquare } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import { Paragraph } from '@/components/atoms/Paragraph';
import { CardItem } from './CardItem';
import { EmptyCard } from './EmptyCard';
import { useCreditCardSelected } from './useCreditCardSelected';

export interface CardSelectorProps {
  /** True to choose one card for a payment, false to manage them. */
  asSelect?: boolean;
  cards: AnyRecord[];
  account?: User | null;
  onSubmit?: (card: AnyRecord) => void;
  style?: { select?: StyleProp<ViewStyle> };
  initialSelectedCard?: AnyRecord | false;
}

/**
 * Rejects false, undefined and a card without an id, and narrows the type for the code that
 * follows.
 */
const isCard = (card?: AnyRecord | false): card is AnyRecord => Boolean(card && card.id);

export function CardSelector({
  asSelect = false,
  cards,
  account,
  onSubmit,
  style,
  initialSelectedCard,
}: CardSelectorProps) {
  // nextDefault is compared with each card's id; the row that matches shows a spinner in place of
  // its bin.
  const { handleOpenCardOptions, handleCardSelected, handleCardDefault, isDeleting, nextDefault } =
    useCreditCardSelected(account, onSubmit);

  // The caller's card comes first, then the account's default one; without either the field shows
  // its placeholder.
  const initialCard = [initialSelectedCard, account?.getDefaultCard()].find(isCard);
  // Keeps the id of the initial card the choice was made against, to tell later whether that
  // choice still holds.
  const [choice, setChoice] = useState<{ card: AnyRecord; insteadOf?: AnyRecord[string] }>();
  const [refusals, setRefusals] = useState(0);
  // A falsy answer from handleCardSelected is a refusal: the choice stays as it was and the new
  // count changes the field's key, which mounts it afresh.
  const choose = (card: AnyRecord) => {
    if (handleCardSelected(card)) setChoice({ card, insteadOf: initialCard?.id });
    else setRefusals(refusals + 1);
  };

  if (asSelect) {
    // A choice lapses when the initial card changes or the chosen one leaves the list. If B was
    // picked over A and the default then becomes C, A no longer matches C and the field shows C.
    const isChosen = choice?.insteadOf === initialCard?.id && cards.some(({ id }) => id === choice?.card.id);
    if (cards.length === 0) return <Paragraph>{t('pleaseAddCard')}</Paragraph>;
    return (
      <Select
        // After a refused choice the field starts over: it must show the card that will pay.
        key={refusals}
        testID="CardForm"
        label="cardNumberHidden"
        items={cards}
        value={isChosen ? choice?.card : initialCard}
        placeholder={t('SELECT_YOUR_CARD')}
        isValidationRequired
        renderSelectItem={(card: AnyRecord) => <CardItem card={card} />}
        onChange={choose}
        style={[styles.select, style?.select]}
      />
    );
  }

  // The spinner replaces the whole list, so no other card can be pressed during a deletion.
  if (isDeleting) return <Spinner size="small" />;
  if (cards.length === 0) return <EmptyCard />;
  // A card without an id is keyed by its position.
  return cards.map((card, index) => {
    const isDefault = card.isDefault === true;
    // Read aloud for both the row and its bin. Without a brand, trim removes the space left in
    // front: 'se terminant par 4242'.
    const name = `${card.brand ?? ''} se terminant par ${card.cardNumber}`.trim();
    return (
      <View key={card.id ?? index}>
        {index > 0 ? <Separator style={styles.separator} /> : null}
        <View style={[styles.row, isDefault && styles.defaultRow]}>
          <TouchableOpacity
            accessibilityRole="radio"
            aria-checked={isDefault}
            accessibilityLabel={isDefault ? `${name}, ${t('defaultCard').toLowerCase()}` : name}
            style={styles.card}
            onPress={() => handleCardDefault(card)}
          >
            <CardItem card={card} isSelected={isDefault} />
          </TouchableOpacity>
          {card.id === nextDefault ? (
            <Spinner size="small" style={styles.delete} />
          ) : (
            <Icon
              name="trash-outline"
              size={20}
              color={colors.textGray}
              accessibilityLabel={`${t('deleteCard')} ${name}`}
              pressContainerStyle={styles.delete}
              onPress={() => handleOpenCardOptions(card)}
            />
          )}
        </View>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  select: { minHeight: 60 },
  separator: { marginVertical: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 14,
    borderWidth: 1,
    borderColor: colors.transparent,
    borderRadius: sizes.borderRadius,
  },
  defaultRow: { borderColor: colors.primary, backgroundColor: colors.trueWhite },
  card: { flex: 1, minHeight: 64, justifyContent: 'center' },
  delete: touchSquare,
});
