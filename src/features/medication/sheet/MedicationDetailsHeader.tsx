import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { Accordion } from '@/components/molecules/Accordion';
import { capitalizeFirstLetter } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import type { Drug } from '../drugDatabase';
import { listed, namesOf } from './drugFacts';

const Tags = ({ title, names }: { title?: string; names: string[] }) => (
  <View>
    <Text bold white style={styles.text}>
      {title}
    </Text>
    <View style={styles.tags}>
      {names.map((name, index) => (
        <View key={index} style={styles.tag}>
          <Text white style={styles.text}>
            {name}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/** What the drug is and what it is made of. */
export function MedicationDetailsHeader({ data }: { data: Drug }) {
  const excipients = capitalizeFirstLetter(t('EXCIPIENTS'));
  return (
    <View style={styles.block}>
      <Tags title={t('CATEGORY_MEDICATION')} names={namesOf(data.lstClassesTherapeutiques)} />
      <Tags title={capitalizeFirstLetter(t('ACTIVE_SUBSTANCES'))} names={namesOf(data.lstPrincipesActifs)} />
      <View style={styles.more}>
        <Accordion
          testID="MedicationDetailsHeader/Colapse"
          accessibilityLabel={excipients}
          motionTime={500}
          header={<Icon name="arrow-down" size={20} color={colors.trueWhite} style={styles.arrow} />}
        >
          <Text white style={styles.text}>{`${excipients} ${listed(data.lstExcipients)}`}</Text>
        </Accordion>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 16 },
  text: { fontSize: normalize(12) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  tag: {
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  // The arrow stands beside the last tags.
  more: { marginTop: -40 },
  arrow: { alignSelf: 'flex-end' },
});
