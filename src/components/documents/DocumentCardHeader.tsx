import { StyleSheet, View } from 'react-native';
import { TextIcon } from '@/components/atoms/TextIcon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppSelector } from '@/hooks/store';
import { useProfiles } from '@/hooks/useProfiles';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

export interface DocumentCardHeaderProps {
  /** The direction that is shown. */
  typeFilter?: string;
  handleFilters?: () => void;
  handlePatients?: () => void;
}

/** The filters of a list of documents. */
export function DocumentCardHeader({ typeFilter, handleFilters, handlePatients }: DocumentCardHeaderProps) {
  const profiles = useProfiles();
  const chosen = useAppSelector(({ documentsReducer }) =>
    profiles.find(({ id }) => id === documentsReducer.selectedUserId),
  );
  return (
    <View style={styles.row}>
      <TouchableOpacity
        testID="DocumentCardHeader/Filters"
        accessibilityLabel={`Filtrer par sens : ${typeFilter}`}
        onPress={handleFilters}
        style={styles.chip}
      >
        <TextIcon iconType="MaterialIcons" iconName="filter-list" iconSize={16} styleText={styles.text}>
          {typeFilter}
        </TextIcon>
      </TouchableOpacity>
      {profiles.length > 1 ? (
        <TouchableOpacity
          testID="DocumentCardHeader/Patients"
          accessibilityLabel={`Filtrer par patient : ${chosen?.getFullName() ?? 'Tous'}`}
          onPress={handlePatients}
          style={[styles.chip, chosen && styles.chosen]}
        >
          <TextIcon iconName="user" iconSize={16} styleText={styles.text}>
            {chosen?.getFullName() ?? 'Patients'}
          </TextIcon>
        </TouchableOpacity>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 20, paddingVertical: 6 },
  chip: {
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.grey,
    borderRadius: TOUCH_TARGET / 2,
  },
  // The choice outlasts the screen: missing documents shall not be a riddle.
  chosen: { borderWidth: 2, borderColor: colors.primary },
  text: { fontSize: 13, color: 'black' },
});
