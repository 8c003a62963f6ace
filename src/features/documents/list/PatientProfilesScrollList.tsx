import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { useProfiles } from '@/hooks/useProfiles';
import type { UserPatientProfile } from '@/models/UserPatientProfile';
import { append } from '@/services/strings';
import type { Id } from '@core/types';
import { SheetChoice } from './SheetChoice';

interface PatientProfilesScrollListProps {
  onPress: (profile: UserPatientProfile) => void;
  selectedUserId?: Id | false;
}

/** The people of the account; of one alone there is nothing to choose. */
export function PatientProfilesScrollList({
  onPress,
  selectedUserId = false,
}: PatientProfilesScrollListProps) {
  const profiles = useProfiles();
  if (profiles.length <= 1) return null;
  return (
    <ScrollView accessibilityRole="radiogroup" contentContainerStyle={styles.rows}>
      {profiles.map((profile) => (
        <SheetChoice
          key={profile.id}
          testID="PATIENT_LIST/ITEM"
          text={append(profile.firstName, profile.lastName)}
          isSelected={profile.id === selectedUserId}
          onPress={() => onPress(profile)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ rows: { gap: 12, paddingHorizontal: 20, paddingVertical: 8 } });
