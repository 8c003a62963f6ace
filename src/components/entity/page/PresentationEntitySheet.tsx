import { memo } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { phoneCall } from '@/services/device';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { presentationOf } from './presentation';
import { SectionBox, SectionGroup, SectionText, Subtitle } from './Section';
import { TextLink } from './TextLink';

const Lines = ({ title, lines }: { title: string; lines: string[] }) =>
  lines.length > 0 ? (
    <>
      <Subtitle>{title}</Subtitle>
      {lines.map((line, index) => (
        <SectionText key={index}>{line}</SectionText>
      ))}
    </>
  ) : null;

/** What the practice says of itself, when it is open, and its number. */
export const PresentationEntitySheet = memo(function PresentationEntitySheet({
  infos,
}: {
  infos?: PublicInformationRecord;
}) {
  const {
    description,
    website,
    languages,
    curriculum,
    openingHours,
    phoneNumber,
    hasInformation,
    hasContact,
  } = presentationOf(infos);
  if (!hasInformation && !hasContact) return null;
  return (
    <SectionBox>
      {hasInformation ? (
        <SectionGroup title={t('informationsLong')} iconName="info-circle">
          {description ? <SectionText>{description}</SectionText> : null}
          {website ? (
            <>
              <Subtitle>{t('WEBSITE')}</Subtitle>
              <TextLink
                testID="presentationEntitySheet/webSiteUrl"
                text={t('WEBSITE_LINK')}
                onPress={() => void Linking.openURL(website).catch(() => {})}
              />
            </>
          ) : null}
          <Lines title={t('languages')} lines={languages} />
          <Lines title={t('curiculum')} lines={curriculum} />
        </SectionGroup>
      ) : null}
      {hasContact ? (
        <SectionGroup title={t('openAndContact')} iconName="clock-o">
          {openingHours.length > 0 ? <Subtitle>{"Horaires d'ouverture"}</Subtitle> : null}
          {openingHours.map(({ day, hours }) => (
            <View key={day} style={styles.day}>
              <Text style={styles.text}>{day}</Text>
              <Text style={[styles.text, styles.hours]}>{hours}</Text>
            </View>
          ))}
          {phoneNumber ? (
            <>
              <Subtitle>{t('phoneNumber')}</Subtitle>
              <TextLink
                text={phoneNumber}
                accessibilityLabel={`Appeler le ${phoneNumber}`}
                onPress={() => void phoneCall(phoneNumber).catch(() => {})}
              />
            </>
          ) : null}
        </SectionGroup>
      ) : null}
    </SectionBox>
  );
});

const styles = StyleSheet.create({
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 10,
    paddingVertical: 3,
  },
  text: { fontSize: normalize(13), color: colors.txtBlack },
  hours: { flexShrink: 1, fontFamily: fonts.bold, textAlign: 'right' },
});
