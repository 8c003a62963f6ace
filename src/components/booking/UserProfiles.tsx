import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Avatar } from '@/components/molecules/Avatar';
import { Select } from '@/forms/inputs/Select';
import { useAppSelector } from '@/hooks/store';
import { UserPatientProfile } from '@/models/UserPatientProfile';
import { navigation } from '@/navigation/navigation';
import { PATIENT_CREATE_MODAL } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';

const AVATAR_SIZE = 50;

export interface UserProfilesProps {
  /** The account's own when absent. */
  profiles?: UserPatientProfile[];
  selectedProfile?: AnyRecord;
  onSelect?: (profile: AnyRecord) => void;
  /** A drop-down field in place of the row of avatars. */
  select?: boolean;
  /** False leaves the link out that creates a relative's profile. */
  addRelative?: boolean;
  style?: { container?: StyleProp<ViewStyle>; select?: StyleProp<ViewStyle> };
}

/** A chosen profile may be a plain record: a created one, or one that was saved with the booking. */
const toProfile = (profile: AnyRecord) =>
  profile instanceof UserPatientProfile ? profile : new UserPatientProfile(profile, profile.index);

const ProfileLine = ({ profile }: { profile: UserPatientProfile }) => (
  <View style={styles.line}>
    <Avatar noPress patient={profile} sizeBadge={34} />
    <Text numberOfLines={2} style={styles.name}>
      {profile.getFullName()}
    </Text>
  </View>
);

/** Chooses one person of the account, or adds a relative. */
export function UserProfiles(props: UserProfilesProps) {
  const { selectedProfile, onSelect, select = false, addRelative = true, style } = props;
  const own = useAppSelector(({ users }) => users.item?.getUserProfiles?.());
  const profiles = props.profiles ?? own ?? [];
  const selectedId = selectedProfile?.id;
  const selected = selectedId
    ? (profiles.find(({ id }) => id === selectedId) ?? toProfile(selectedProfile))
    : undefined;

  // The field keeps its last choice, which a choice taken back must not leave on show: then comes a new field.
  const [field, setField] = useState({ isChosen: !!selected, number: 0 });
  if (field.isChosen !== !!selected)
    setField({ isChosen: !!selected, number: field.number + (selected ? 0 : 1) });

  // The platform's answer to a creation may hold no profile: then it is in the list, to be chosen there.
  const handleCreated = (profile?: AnyRecord) => {
    if (profile?.id) onSelect?.(profile);
  };
  return (
    <View style={style?.container}>
      {select ? (
        <Select
          key={field.number}
          testID="UserProfiles"
          items={profiles}
          value={selected}
          placeholder={t('SELECT_YOUR_PATIENT')}
          renderSelectItem={(profile) => <ProfileLine profile={toProfile(profile)} />}
          onChange={(profile) => onSelect?.(profile)}
          style={style?.select}
        />
      ) : profiles.length === 0 ? (
        <Text center>{t('noRelatives')}</Text>
      ) : (
        <ScrollView horizontal contentContainerStyle={styles.avatars}>
          {profiles.map((profile, index) => (
            <Avatar
              key={profile.id}
              testID={`UserProfiles/Profile${index}`}
              patient={profile}
              sizeBadge={AVATAR_SIZE}
              withUsername
              selected={profile.id === selectedId}
              onPress={onSelect}
            />
          ))}
        </ScrollView>
      )}
      {addRelative ? (
        <TouchableOpacity
          testID="UserProfiles/AddRelative"
          accessibilityLabel={t('addRelative')}
          onPress={() =>
            navigation.navigate(PATIENT_CREATE_MODAL, { onSuccess: handleCreated, isFromTlc: true })
          }
          style={styles.add}
        >
          <Text style={styles.addText}>{t('addRelative')}</Text>
          <Icon name="plus-circle" type="FontAwesome" size={25} color={colors.secondary} />
        </TouchableOpacity>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: sizes.font, color: colors.txtDarkGrey },
  avatars: { gap: 12, padding: 8 },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    minHeight: TOUCH_TARGET,
    gap: 4,
  },
  addText: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
});
