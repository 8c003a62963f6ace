/*
 * Puts a title and the card form in one scrolling column and passes the form's submission straight
 * to the caller's handler. Taps on controls work while the keyboard is open, without a first tap
 * to close it.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { FormPatAddCreditCard, type FormPatAddCreditCardProps } from './FormPatAddCreditCard';
import type { CreateCard as AddCard } from './useCreateCreditCard';

export interface CreateCardProps extends Pick<FormPatAddCreditCardProps, 'saveOption' | 'cards'> {
  handleCreateCard: AddCard;
}

/** The sheet that adds a payment card. */
export const CreateCard = ({ saveOption, cards, handleCreateCard }: CreateCardProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
    <Text pageTitle style={styles.title}>
      {t('addCard')}
    </Text>
    <FormPatAddCreditCard saveOption={saveOption} cards={cards} handleSubmit={handleCreateCard} />
  </ScrollView>
);

/**
 * The column fills a narrow sheet and stops at 560: an 800-point sheet leaves 120 on each side.
 */
const styles = StyleSheet.create({
  content: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 24, paddingBottom: 50 },
  title: { marginBottom: 20 },
});
