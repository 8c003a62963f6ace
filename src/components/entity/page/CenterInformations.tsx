import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { placeAddress, placeName, practicalInformation, type Place } from './place';
import { SectionText, Subtitle } from './Section';
import { TextLink } from './TextLink';

export interface CenterInformationsProps {
  center?: Place;
  /** On the centre's own page its name leads nowhere. */
  isCenter: boolean;
  isFromAppointmentDetails?: boolean;
}

/** A place's name and address, and how to get in. */
export function CenterInformations({ center, isCenter, isFromAppointmentDetails }: CenterInformationsProps) {
  const name = placeName(center);
  const address = placeAddress(center);
  const lines = practicalInformation(center);
  const transport = center?.publicInformation?.officeInformation?.officeAccessibility?.meansOfTransport;

  const openCenter = () => {
    if (isFromAppointmentDetails) navigation.pop();
    navigation.push('entity_card_modal', { item: center ?? {} });
  };
  return (
    <View>
      {name && isCenter ? <Text style={styles.name}>{name}</Text> : null}
      {name && !isCenter ? (
        <TextLink testID="PressViewCenter" text={name} style={styles.name} onPress={openCenter} />
      ) : null}
      {address ? <SectionText>{address}</SectionText> : null}
      {lines.length > 0 ? <Subtitle>Informations pratiques</Subtitle> : null}
      {lines.map((line) => (
        <SectionText key={line}>{line}</SectionText>
      ))}
      {transport ? (
        <>
          <Subtitle>Moyens de transport</Subtitle>
          <SectionText>{transport}</SectionText>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  name: {
    fontFamily: fonts.italic,
    fontSize: normalize(13),
    lineHeight: normalize(20),
    color: colors.primary,
  },
});
