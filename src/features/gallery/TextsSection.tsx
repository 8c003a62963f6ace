import { StyleSheet, View } from 'react-native';
import { BackToHome } from '@/components/atoms/BackToHome';
import { FancyTextView } from '@/components/atoms/FancyTextView';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TextIcon } from '@/components/atoms/TextIcon';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { LONG_TEXT } from './samples';
import { Section } from './Section';

const glyphs: [IconType, string][] = [
  ['Ionicons', 'home'],
  ['FontAwesome5', 'user-md'],
  ['FontAwesome', 'calendar'],
  ['MaterialCommunityIcons', 'pill'],
  ['MaterialIcons', 'place'],
  ['AntDesign', 'heart'],
  ['Fontisto', 'doctor'],
  ['Entypo', 'phone'],
  ['SimpleLineIcons', 'shield'],
];

export function TextsSection() {
  return (
    <>
      <Section title="Textes">
        <Text pageTitle>Titre d’une page</Text>
        <Text pageSubTitle>Sous-titre d’une page, plus discret</Text>
        <Text h1>Titre de niveau 1</Text>
        <Text h2>Titre de niveau 2</Text>
        <Text h3>Titre de niveau 3</Text>
        <Text h4 icon={{ name: 'calendar', type: 'FontAwesome' }} style={{ color: colors.txtBlack }}>
          Titre de niveau 4 avec icône
        </Text>
        <Text>{LONG_TEXT}</Text>
        <Text bold center>
          Gras et centré
        </Text>
        <Text underline>Souligné</Text>
        <Text red>Une erreur à corriger</Text>
        <Text green>Une bonne nouvelle</Text>
        <Text orange>Un point à surveiller</Text>
        <Text primary onPress={() => {}}>
          Un lien
        </Text>
        <Text loading />
        <Typography>{LONG_TEXT}</Typography>
        <Typography type="bold" fontSize={14}>
          Texte gras
        </Typography>
        <TextIcon iconName="map-marker">{LONG_TEXT}</TextIcon>
        <TextIcon iconName="chevron-right" iconPosition="right">
          Icône à droite
        </TextIcon>
        <FancyTextView text="Icône et texte centrés" icon="heart" />
        <View style={styles.colored}>
          <Text white>Texte blanc</Text>
          <BackToHome />
        </View>
      </Section>

      <Section title="Icônes">
        <View style={styles.row}>
          {glyphs.map(([type, name]) => (
            <Icon key={type} type={type} name={name} size={24} color={colors.greyIcon} />
          ))}
          <Icon name="trash" size={24} color={colors.red} onPress={() => {}} />
        </View>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  colored: { padding: 12, borderRadius: 12, backgroundColor: colors.inputPrimary },
});
