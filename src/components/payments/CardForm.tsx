import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { openSheet } from '@/services/messages';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import { CardSelector, type CardSelectorProps } from './CardSelector';
import { CreateCard } from './CreateCard';
import { useCreateCreditCard, type CreateCard as AddCard } from './useCreateCreditCard';

export interface CardFormProps extends Pick<CardSelectorProps, 'asSelect' | 'style' | 'onSubmit'> {
  /** The card that is chosen at first. */
  initialValue?: AnyRecord | false;
  /** Lets the patient pay with a new card without keeping it on the account. */
  saveOption?: boolean;
  /** Also offers the cards that were added without being kept. */
  displayNotSavedCard?: boolean;
  /** Drawn under the button. */
  renderTlcPaymentInfos?: () => ReactNode;
  /** Leaves the space around the form to its parent. */
  noContainer?: boolean;
  withoutTitle?: boolean;
}

/** The patient's payment cards: one to choose for a payment, or all of them to manage. A new one can be added. */
export function CardForm({
  asSelect = false,
  initialValue = false,
  saveOption = false,
  displayNotSavedCard = false,
  style,
  onSubmit,
  renderTlcPaymentInfos,
  noContainer = false,
  withoutTitle = false,
}: CardFormProps) {
  const account = useAppSelector((state) => state.users.item);
  const setupIntents = useAppSelector((state) => state.paymentSetupIntents.items);
  const [, handleCreateCard] = useCreateCreditCard(saveOption);

  const savedCards = account?.getCards() ?? [];
  const notSavedCards = displayNotSavedCard
    ? setupIntents.filter(({ allowSaveCard }) => allowSaveCard === false)
    : [];
  const cards = [...savedCards, ...notSavedCards.map((card) => ({ ...card, isDefault: true }))];

  const openCreation = () => {
    const createCard: AddCard = (values, setBusy) => handleCreateCard(values, setBusy, closeSheet);
    const closeSheet = openSheet({
      snapPoints: ['90%'],
      content: <CreateCard saveOption={saveOption} cards={savedCards} handleCreateCard={createCard} />,
    });
  };

  return (
    <View style={!noContainer && styles.container}>
      {savedCards.length > 0 && !renderTlcPaymentInfos && !withoutTitle ? (
        <Text accessibilityRole="header" style={styles.title}>
          Informations de carte bleue
        </Text>
      ) : null}
      <CardSelector
        asSelect={asSelect}
        cards={cards}
        account={account}
        style={style}
        initialSelectedCard={initialValue}
        onSubmit={onSubmit}
      />
      <Button2 testID="CardForm/AddCard" text="Ajouter une carte" style={styles.add} onPress={openCreation} />
      {renderTlcPaymentInfos?.()}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { paddingVertical: 8 },
  title: { marginBottom: 16, fontFamily: fonts.semiBold, fontSize: normalize(13), color: colors.txtBlack },
  add: { alignSelf: 'center', marginVertical: 24, paddingHorizontal: 32 },
});
