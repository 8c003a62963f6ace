/*
 * Fills the place of an empty card list with a picture and an invitation to add a means of
 * payment.
 */
import { StyleSheet, View } from 'react-native';
import { Paragraph } from '@/components/atoms/Paragraph';
import { EmptyCardIllustration } from './EmptyCardIllustration';

export const EmptyCard = () => (
  <View style={styles.box}>
    <EmptyCardIllustration />
    <Paragraph style={styles.text}>
      Veuillez ajouter un moyen de paiement pour le règlement de vos consultations.
    </Paragraph>
  </View>
);

/**
 * The width limit breaks the sentence into short centred lines under the picture.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingVertical: 16 },
  text: { marginTop: 20, maxWidth: 300 },
});
