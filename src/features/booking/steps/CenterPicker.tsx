import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Loading } from '@/components/atoms/Loading';
import { FailedRead } from '@/components/molecules/FailedRead';
import { useListRead } from '@/hooks/useListRead';
import { Text } from '@/components/atoms/Text';
import { FlatListEntities } from '@/components/entity/closest/FlatListEntities';
import { NoResult } from '@/components/molecules/NoResult';
import type { CardHcd } from '@/models/CardHcd';
import { Map } from '@/platform/map';
import type { MapHandle } from '@/platform/map/types';
import { trackEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import { colors } from '@/theme/colors';
import type { TunnelPickerProps } from '../TunnelPickerProps';
import { markersOf, placeQuery } from './sites';

const MAP_HEIGHT = 180;
const MARGIN = 30;

/** Chooses the site of a centre. */
export function CenterPicker({ item, tunnelData, onValidate }: TunnelPickerProps) {
  const query = placeQuery(item.center.id, tunnelData);
  const { items: sites, isLoading, failure, retry } = useListRead<CardHcd>(patActions.centersActions, query);
  const map = useRef<MapHandle>(null);
  const markers = markersOf(sites);

  if (failure) return <FailedRead failure={failure} onRetry={retry} testID="CenterPicker" />;
  if (isLoading) return <Loading size="large" color={colors.primary} />;
  if (sites.length === 0) return <NoResult displayMessage={t('NO_PRAT_PRDV_CENTER')} />;
  return (
    <View style={styles.page}>
      <Text pageTitle style={styles.title}>
        Choisissez votre lieu
      </Text>
      {markers.length > 0 ? (
        <Map
          ref={map}
          testID="CenterPicker/Map"
          markers={markers}
          onReady={() => map.current?.fit(markers, { margin: MARGIN, isAnimated: false })}
          style={styles.map}
        />
      ) : null}
      <FlatListEntities
        data={sites}
        onItemPress={(site) => {
          trackEvent('SelectCenter');
          onValidate(site);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { paddingVertical: 16 },
  map: { width: '100%', height: MAP_HEIGHT },
});
