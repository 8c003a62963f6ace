/*
 * Draws the phone's own map with a pin for each marker, and lets the parent move it through a ref.
 * The outer view is measured first: only a size above zero mounts the map, which later tells that
 * it is ready. Until both have happened, `fit` and `moveTo` do nothing, and a dropped call isn't
 * made up for, so a parent has to wait for `onReady`. Size and readiness are refs that the moves
 * read at the time of the call.
 */
import { useImperativeHandle, useRef, useState } from 'react';
import { Image, Platform, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { cornersOf, frameAround, frameOf, possibleMargin, startFrame } from './frame';
import { pinOf } from './pins';
import type { MapMarker, MapProps } from './types';

/**
 * Half of it, 25, lifts the iOS view: centred on its coordinate by default, it then stands there
 * with the middle of its lower edge.
 */
const PIN_SIZE = 50;
const styles = StyleSheet.create({ pin: { width: PIN_SIZE, height: PIN_SIZE } });

/** Apple's map on iOS, Google's on Android. */
export function Map(props: MapProps) {
  const { ref, markers, onMarkerPress, onPress, onReady, isStill = false, legalNoticeInset } = props;
  const map = useRef<MapView>(null);
  const size = useRef({ width: 0, height: 0 });
  const [isLaidOut, setLaidOut] = useState(false);
  const isReady = useRef(false);

  // Android's map throws when it is moved without having a size.
  const canMove = () => isReady.current && size.current.width > 0 && size.current.height > 0;

  useImperativeHandle(ref, () => ({
    fit(points, { margin = 0, isAnimated = true } = {}) {
      const frame = frameOf(points);
      // Without a frame there is nothing to show, and the map stays where it is.
      if (!frame || !canMove()) return;
      const { southWest, northEast } = cornersOf(frame);
      // The margin is first checked against the measured size, then rounded to one whole number
      // for all four sides.
      const edge = Math.round(possibleMargin(margin, size.current.width, size.current.height));
      map.current?.fitToCoordinates([southWest, northEast], {
        edgePadding: { top: edge, right: edge, bottom: edge, left: edge },
        animated: isAnimated,
      });
    },
    moveTo(point, span) {
      const frame = frameAround(point, span);
      if (frame && canMove()) map.current?.animateToRegion(frame);
    },
  }));

  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    size.current = nativeEvent.layout;
    // Stays true once set: a later layout of zero size doesn't unmount the map, but `canMove` then
    // holds back the moves.
    if (nativeEvent.layout.width > 0 && nativeEvent.layout.height > 0) setLaidOut(true);
  };
  const tellReady = () => {
    // Set before the parent is told, so that a `fit` called from within `onReady` already gets
    // through `canMove`.
    isReady.current = true;
    onReady?.();
  };
  return (
    <View testID={props.testID} style={props.style} onLayout={measure}>
      {isLaidOut && (
        <MapView
          ref={map}
          style={StyleSheet.absoluteFill}
          initialRegion={startFrame(props)}
          userInterfaceStyle="light"
          rotateEnabled={false}
          pitchEnabled={false}
          scrollEnabled={!isStill}
          zoomEnabled={!isStill}
          zoomControlEnabled={!isStill}
          toolbarEnabled={false}
          moveOnMarkerPress={false}
          legalLabelInsets={legalNoticeInset && { top: 0, left: 0, ...legalNoticeInset }}
          onMapReady={tellReady}
          // A marker's press comes here, too.
          onPress={({ nativeEvent }) => nativeEvent.action !== 'marker-press' && onPress?.()}
        >
          {markers.filter(isDrawable).map((marker) => (
            <Pin key={marker.id} marker={marker} onPress={() => onMarkerPress?.(marker.id)} />
          ))}
        </MapView>
      )}
    </View>
  );
}

/**
 * `Number.isFinite` converts nothing: NaN, infinity, null and a number in a string all give false,
 * and such a marker is left out.
 */
const isDrawable = ({ latitude, longitude }: MapMarker) =>
  Number.isFinite(latitude) && Number.isFinite(longitude);

/**
 * Android draws markers as pictures, and is sure to show them only when it is handed one. On iOS a marker is a view:
 * there a picture inside it can be read out.
 */
function Pin({ marker, onPress }: { marker: MapMarker; onPress: () => void }) {
  const { latitude, longitude, callout, isSelected, label } = marker;
  const isView = Platform.OS === 'ios';
  const picture = pinOf(marker);
  return (
    <Marker
      coordinate={{ latitude, longitude }}
      image={isView ? undefined : picture}
      centerOffset={{ x: 0, y: -PIN_SIZE / 2 }}
      zIndex={isSelected ? 1 : 0}
      title={callout?.title}
      description={callout?.description}
      onPress={onPress}
    >
      {isView && (
        <Image
          source={picture}
          style={styles.pin}
          accessible
          accessibilityRole="button"
          accessibilityLabel={label}
        />
      )}
    </Marker>
  );
}
