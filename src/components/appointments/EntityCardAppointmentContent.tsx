/*
 * Draws the middle of an appointment card: a row with picture, names and favourite icon, then a
 * row of chips for the place and the patient. The name and speciality come from
 * useEntityCardProfile. A substitute's name replaces the practitioner's, while the speciality and
 * the favourite icon still belong to the practitioner.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Typography } from '@/components/atoms/Typography';
import { useEntityCardProfile } from '@/components/entity/card/useEntityCardProfile';
import { FavoritesIcon } from '@/components/entity/favorites/FavoritesIcon';
import type { CardHcd } from '@/models/CardHcd';
import type { Patient } from '@/models/Patient';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { AppointmentPicture } from './AppointmentPicture';
import { PatientChip } from './PatientChip';

export interface EntityCardAppointmentContentProps {
  practitioner: CardHcd;
  /**
   * False or an empty text means that the practitioner is the one to name. The same value goes to
   * AppointmentPicture, so the name and the picture change together.
   */
  substitutePractitioner: string | false;
  /**
   * Null leaves out the patient's chip.
   */
  patient: Patient | null;
  city: string | null;
  isTlc: boolean;
}

/** With whom, where and for whom. */
export function EntityCardAppointmentContent({
  practitioner,
  substitutePractitioner,
  patient,
  city,
  isTlc,
}: EntityCardAppointmentContentProps) {
  // The first entry of the tuple isn't needed here.
  const [, name, speciality] = useEntityCardProfile(practitioner);
  // A teleconsultation shows its label even when a city is known. Otherwise the city is used, and
  // a null one gives no place chip: with isTlc false, a null city and no patient, the second row
  // is left out, so the gap above it goes too.
  const place = isTlc ? t('tlc') : city;
  return (
    <View style={styles.content}>
      <View style={styles.row}>
        <AppointmentPicture practitioner={practitioner} substitutePractitioner={substitutePractitioner} />
        <View style={styles.names}>
          <Typography numberOfLines={2} fontSize={16} fontFamily={fonts.bold} color={colors.black}>
            {substitutePractitioner || name}
          </Typography>
          {speciality ? (
            <Typography numberOfLines={1} fontSize={14}>
              {speciality}
            </Typography>
          ) : null}
        </View>
        <FavoritesIcon disabled cardHcd={practitioner} />
      </View>
      {place || patient ? (
        <View style={styles.chips}>
          {place ? (
            <View style={styles.chip}>
              <Icon
                type="FontAwesome"
                name={isTlc ? 'video-camera' : 'map-marker'}
                size={14}
                color={colors.primary}
              />
              <Typography style={styles.place}>{place}</Typography>
            </View>
          ) : null}
          {patient ? <PatientChip patient={patient} /> : null}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The names take all the free width, which keeps the favourite icon at the right edge. Chips wrap
 * onto a new line when the place and the patient don't fit side by side.
 */
const styles = StyleSheet.create({
  content: { gap: 8, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 4 },
  chip: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  place: { flexShrink: 1 },
});
