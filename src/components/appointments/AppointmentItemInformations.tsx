/*
 * Shows a patient the address of a practice, the practical lines that go with it and, under a
 * subtitle of its own, the means of transport. Everything is worked out on each render from one
 * publicInformation record, wrapped as a place for the helpers that read it. The address doubles
 * as a button that hands the position and the address text to openDirections. With neither an
 * address nor a line, the whole block is left out.
 */
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { placePosition, practicalInformation } from '@/components/entity/page/place';
import { SectionText, Subtitle } from '@/components/entity/page/Section';
import { TitleIcon } from '@/components/molecules/TitleIcon';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import { getFullAddress } from '@/services/geolocation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { openDirections } from './directions';
import { StylesPatAppointmentsItems } from './StylesPatAppointmentsItems';

export interface AppointmentItemInformationsProps {
  /**
   * Left out, it becomes an empty record through the default value, so the reads below need no
   * test of their own. The default covers undefined only, not null.
   */
  publicInformation?: PublicInformationRecord;
  /** Says what the lines below the address are; not needed under a title that says it. */
  hasSubtitle?: boolean;
}

/** Where to go, and how to get in: what a patient looks for in the street. */
export function AppointmentItemInformations({
  publicInformation = {},
  hasSubtitle = true,
}: AppointmentItemInformationsProps) {
  const place = { publicInformation };
  const address = publicInformation.address && getFullAddress(publicInformation.address);
  // Without a position the address is still shown, but its press is disabled, since openDirections
  // is given the fields spread from it.
  const position = placePosition(place);
  // Each line also serves as its React key, so the texts have to differ from one another.
  const lines = practicalInformation(place);
  const transport = publicInformation.officeInformation?.officeAccessibility?.meansOfTransport;
  // Only the address and the lines decide whether the block is drawn; transport isn't counted.
  if (!address && lines.length === 0) return null;
  return (
    <View style={StylesPatAppointmentsItems.containerBlock}>
      {address ? (
        <TouchableOpacity
          testID="AppointmentItemInformations/OpenMap"
          accessibilityLabel={`Itinéraire vers ${address}`}
          disabled={!position}
          onPress={() => position && void openDirections({ ...position, address })}
          style={styles.address}
        >
          <TitleIcon
            title={address}
            iconType="FontAwesome"
            iconName="map-marker"
            iconSize={20}
            iconColor={colors.primary}
            titleStyle={styles.title}
          />
        </TouchableOpacity>
      ) : null}
      <View style={styles.lines}>
        {hasSubtitle && lines.length > 0 ? <Subtitle>{t('practicalInfos')}</Subtitle> : null}
        {lines.map((line) => (
          <SectionText key={line}>{line}</SectionText>
        ))}
        {hasSubtitle && transport ? (
          <>
            <Subtitle>{t('transport')}</Subtitle>
            <SectionText>{transport}</SectionText>
          </>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The minimum height keeps a one-line address tall enough to press.
 */
const styles = StyleSheet.create({
  address: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  title: { color: colors.txtBlack },
  lines: { marginLeft: 30 },
});
