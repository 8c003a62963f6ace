import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { Label, LabelRow } from './Label';
import { paymentLabels, priceText, refundLabels } from './payment';
import { SectionBox, SectionGroup, Subtitle } from './Section';

/** What a consultation costs, how it can be paid, and what the health insurance gives back. */
export const PaymentMethodEntitySheet = memo(function PaymentMethodEntitySheet({
  infos,
}: {
  infos?: PublicInformationRecord;
}) {
  const { paymentMethods, refundMethods, conventionSectors, pricing } = infos ?? {};
  const agreed = [...(refundMethods ?? []), ...(conventionSectors ?? [])];
  const refunds = Object.entries(refundLabels).filter(([key]) => agreed.includes(key));
  // A practice that names none of them hasn't refused them all.
  const isPaymentKnown = Object.keys(paymentLabels).some((key) => paymentMethods?.includes(key));
  if (refunds.length === 0 && !isPaymentKnown && !pricing?.length) return null;
  return (
    <SectionBox>
      <SectionGroup title="Tarifs et remboursements" iconName="credit-card">
        <LabelRow>
          {refunds.map(([key, text]) => (
            <Label key={key} text={text} />
          ))}
        </LabelRow>
        {isPaymentKnown ? (
          <>
            <Subtitle>{'Moyen de paiement '}</Subtitle>
            <LabelRow>
              {Object.entries(paymentLabels).map(([key, text]) => (
                <Label key={key} text={text} disabled={!paymentMethods?.includes(key)} />
              ))}
            </LabelRow>
          </>
        ) : null}
        {pricing?.length ? (
          <>
            <Subtitle>Tarifs par acte</Subtitle>
            {pricing.map((entry, index) => (
              <View key={`${index}-${entry.label}`} style={styles.price}>
                <Text style={styles.act}>{entry.label}</Text>
                <Text style={styles.amount}>{priceText(entry)}</Text>
              </View>
            ))}
          </>
        ) : null}
      </SectionGroup>
    </SectionBox>
  );
});

const styles = StyleSheet.create({
  price: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    paddingVertical: 4,
    columnGap: 10,
  },
  act: { flex: 1, minWidth: 100, fontSize: normalize(13), color: colors.txtBlack },
  amount: {
    minWidth: 70,
    textAlign: 'right',
    fontFamily: fonts.bold,
    fontSize: normalize(13),
    color: colors.txtBlack,
  },
});
