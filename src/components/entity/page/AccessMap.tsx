import { StyleSheet } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Map } from '@/platform/map';
import { openMaps, type MapsPlace } from './openMaps';
import { SectionBox } from './Section';

/** About a kilometre, in degrees. */
const SPAN = 0.01;

/** A still picture of the place and the streets around it; a press opens the maps application. */
export function AccessMap({ name, ...place }: MapsPlace & { name: string }) {
  const { latitude, longitude } = place;
  return (
    <SectionBox style={styles.box}>
      <Map
        isStill
        start={{ latitude, longitude, span: SPAN }}
        markers={[{ id: `${latitude}-${longitude}`, kind: 'practitioner', latitude, longitude, label: name }]}
        style={styles.map}
      />
      <TouchableOpacity
        testID="AccessMap/open"
        accessibilityLabel={`Ouvrir le plan : ${place.address || name}`}
        style={StyleSheet.absoluteFill}
        onPress={() => void openMaps(place)}
      />
    </SectionBox>
  );
}

const styles = StyleSheet.create({
  box: { padding: 0, overflow: 'hidden' },
  map: { width: '100%', height: 250 },
});
