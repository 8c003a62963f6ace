import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Typography } from '@/components/atoms/Typography';
import type { CardHcd } from '@/models/CardHcd';
import { append } from '@/services/strings';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { AvatarProPat } from './AvatarProPat';
import { useEntityCardProfile } from './useEntityCardProfile';

/** Who and where. As high for everybody, so that no row of a list is moved by what another one tells. */
export function EntityCardProfile({ item }: { item: CardHcd }) {
  const [picture, name, speciality, distance, substitute, type, city] = useEntityCardProfile(item);
  const place = distance ? append(distance, city && `(${city})`) : city;
  return (
    <View style={styles.row}>
      <AvatarProPat source={picture} type={type} />
      <View style={styles.texts}>
        <Typography
          numberOfLines={speciality || substitute ? 1 : 2}
          fontSize={16}
          fontFamily={fonts.bold}
          style={styles.name}
        >
          {name}
        </Typography>
        {substitute ? (
          <Typography numberOfLines={1} fontSize={14} style={styles.line}>
            {substitute}
          </Typography>
        ) : null}
        {speciality ? (
          <Typography numberOfLines={1} fontSize={14} style={styles.line}>
            {speciality}
          </Typography>
        ) : null}
        {place ? (
          <View style={styles.place}>
            <Icon type="FontAwesome" name="map-marker" size={12} color={colors.primary} style={styles.icon} />
            <Typography numberOfLines={1} fontSize={12} style={styles.line}>
              {place}
            </Typography>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 76, paddingHorizontal: 12 },
  // Three lines of a browser's largest letters: a list's rows have no room for more.
  texts: { flex: 1, maxHeight: 110, overflow: 'hidden' },
  name: { lineHeight: 21, color: colors.black },
  line: { flexShrink: 1, lineHeight: 17 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  icon: { padding: 0 },
});
