/*
 * Draws a Leaflet map in the browser and lets the parent steer it through a ref. The map is made
 * once its element has a size; putting it into state then sets off the effects that draw the
 * markers and afterwards report readiness. The markers on display are remembered in a ref between
 * renders. Callbacks go through effect events, so new functions from the parent are used without
 * making the map again.
 */
import * as leaflet from 'leaflet';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { getEnv } from '@/config/getEnv';
import { cornersOf, frameAround, frameOf, possibleMargin, startFrame, type Frame } from './frame';
import { showMarkers, type ShownMarker } from './leafletMarkers';
import { addLeafletStyles } from './leafletStyles';
import type { MapProps } from './types';

const LARGEST_ZOOM = 19;

const wantsCalm = () => window.matchMedia('(prefers-reduced-motion: reduce)').matches;

function show(map: leaflet.Map, frame: Frame, margin: number, isAnimated: boolean): void {
  const { southWest, northEast } = cornersOf(frame);
  map.fitBounds(
    [
      [southWest.latitude, southWest.longitude],
      [northEast.latitude, northEast.longitude],
    ],
    { padding: [margin, margin], animate: isAnimated && !wantsCalm() },
  );
}

function makeMap(element: HTMLElement, { isStill = false, legalNoticeInset }: MapProps): leaflet.Map {
  addLeafletStyles();
  const moves = !isStill;
  const map = leaflet.map(element, {
    zoomControl: false,
    attributionControl: false,
    // In whole steps, a place would be shown at up to half its size.
    zoomSnap: 0.25,
    dragging: moves,
    touchZoom: moves,
    scrollWheelZoom: moves,
    doubleClickZoom: moves,
    boxZoom: moves,
    keyboard: moves,
  });
  const tiles = { maxZoom: LARGEST_ZOOM, attribution: getEnv('TILES_CREDIT') };
  leaflet.tileLayer(getEnv('URL_TILES'), tiles).addTo(map);
  leaflet.control.attribution({ prefix: false }).addTo(map);
  if (moves) {
    const names = { zoomInTitle: 'Zoomer', zoomOutTitle: 'Dézoomer' };
    leaflet.control.zoom({ position: 'topright', ...names }).addTo(map);
    // A finger that moves the map doesn't move the sheet that it is in.
    element.addEventListener('pointerdown', (event) => event.stopPropagation());
  }
  // The attribution control creates this element, so it can only be looked up after the control is
  // added.
  const notice = element.querySelector<HTMLElement>('.leaflet-control-attribution');
  if (notice && legalNoticeInset) {
    notice.style.margin = `0 ${legalNoticeInset.right}px ${legalNoticeInset.bottom}px 0`;
  }
  return map;
}

export function LeafletMap(props: MapProps) {
  const { ref, markers, onMarkerPress, onPress, onReady, testID, style } = props;
  const element = useRef<HTMLDivElement>(null);
  const shown = useRef(new Map<string, ShownMarker>());
  const [map, setMap] = useState<leaflet.Map>();

  const press = useEffectEvent(() => onPress?.());
  const start = useEffectEvent((container: HTMLElement) => {
    const made = makeMap(container, props);
    made.on('click', () => press());
    // A Leaflet map has no view until one is set. This comes before `setMap`, so the markers and
    // the parent only meet a map that has one.
    show(made, startFrame(props), 0, false);
    setMap(made);
    return made;
  });
  const pressMarker = useEffectEvent((id: string) => onMarkerPress?.(id));
  const tellReady = useEffectEvent(() => onReady?.());

  useEffect(() => {
    const container = element.current;
    if (!container) return undefined;
    const markersOfMap = shown.current;
    let made: leaflet.Map | undefined;
    // In a sheet that is still rising, or in a hidden screen, there is nothing yet to fit the map into.
    const observer = new ResizeObserver(() => {
      if (!container.clientWidth || !container.clientHeight) return;
      // Later changes of size only have the map measure its element again, without panning to keep
      // the same middle.
      if (made) made.invalidateSize({ pan: false });
      else made = start(container);
    });
    observer.observe(container);
    return () => {
      observer.disconnect();
      made?.remove();
      markersOfMap.clear();
    };
  }, []);

  // The effect depends on whether presses are wanted, not on the function: a parent that passes a
  // new function at each render doesn't cause the markers to be gone through again.
  const isPressable = Boolean(onMarkerPress);
  useEffect(() => {
    if (map) showMarkers(map, shown.current, markers, isPressable ? (id) => pressMarker(id) : undefined);
  }, [map, markers, isPressable]);

  useEffect(() => {
    if (map) tellReady();
  }, [map]);

  // Without a dependency list the handle is renewed at each render and so sees the current `map`.
  // That happens before the effects run, so a `fit` called from `onReady` already works; calls
  // before the map exists do nothing.
  useImperativeHandle(ref, () => ({
    fit(points, { margin = 0, isAnimated = true } = {}) {
      const frame = frameOf(points);
      const container = element.current;
      if (!map || !frame || !container) return;
      // The margin is capped at a third of the shorter side: 80 in an element of 300 × 150 becomes
      // 50.
      show(map, frame, possibleMargin(margin, container.clientWidth, container.clientHeight), isAnimated);
    },
    moveTo(point, span) {
      const frame = frameAround(point, span);
      if (map && frame) show(map, frame, 0, true);
    },
  }));

  // The library adds its classes to the element, which one of the app's views would take away again.
  return (
    <View testID={testID} style={style}>
      <div ref={element} role="region" aria-label="Carte" style={{ position: 'absolute', inset: 0 }} />
    </View>
  );
}
