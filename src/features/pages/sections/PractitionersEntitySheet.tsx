import { StyleSheet, View } from 'react-native';
import { SectionBox, SectionGroup, Subtitle } from '@/components/entity/page/Section';
import { usePageRoute } from '@/components/entity/page/usePageRoute';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { centerIdOf } from '../entityCards';
import { ListViewAvatar, type CenterMember } from './ListViewAvatar';

/** Who works at a centre, by speciality. */
export function PractitionersEntitySheet({ cardHcd }: { cardHcd: CardHcd }) {
  const page = usePageRoute();
  const groups = Object.entries(cardHcd.getSpecialityAndPractitionerListFilterByVisibility());
  if (cardHcd.type?.toUpperCase() === 'PRACTITIONER' || groups.length === 0) return null;

  // Above this page, so that the way back leads through it.
  const open = (member: CenterMember) =>
    navigation.push(page, {
      item: { ...member, type: 'PRACTITIONER', center: { id: centerIdOf(cardHcd) } },
    });
  return (
    <SectionBox>
      <SectionGroup title={t('OUR_PRAT')} iconName="user-md">
        {groups.map(([title, members]) => (
          <View key={title}>
            <Subtitle>{title}</Subtitle>
            <View style={styles.row}>
              {members.map((member, index) => (
                <ListViewAvatar key={member.practitionerId ?? index} item={member} onPress={open} />
              ))}
            </View>
          </View>
        ))}
      </SectionGroup>
    </SectionBox>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
