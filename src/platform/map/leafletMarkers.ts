import * as leaflet from 'leaflet';
import { pinOf } from './pinDrawings';
import type { MapMarker } from './types';

export interface ShownMarker {
  marker: leaflet.Marker;
  icon: leaflet.Icon;
}

const icons = new Map<string, leaflet.Icon>();

function iconOf(marker: MapMarker): leaflet.Icon {
  const iconUrl = pinOf(marker);
  const icon =
    icons.get(iconUrl) ??
    leaflet.icon({ iconUrl, iconSize: [50, 50], iconAnchor: [25, 50], popupAnchor: [0, -44] });
  icons.set(iconUrl, icon);
  return icon;
}

/** As elements with texts: a name may hold anything, also what a browser would take for markup. */
function calloutOf({ title, description }: NonNullable<MapMarker['callout']>): HTMLElement {
  const callout = document.createElement('div');
  const name = document.createElement('strong');
  name.textContent = title;
  callout.append(name);
  if (description) {
    const line = document.createElement('div');
    line.textContent = description;
    callout.append(line);
  }
  return callout;
}

function add(map: leaflet.Map, wanted: MapMarker, onPress?: (id: string) => void): ShownMarker {
  const isButton = Boolean(onPress ?? wanted.callout);
  const icon = iconOf(wanted);
  const marker = leaflet
    .marker([wanted.latitude, wanted.longitude], { icon, interactive: isButton, keyboard: isButton })
    .addTo(map)
    .on('click', () => onPress?.(wanted.id));
  const element = marker.getElement();
  element?.addEventListener('keydown', (event) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    // The map would scroll by one key and close the callout again by the other.
    event.preventDefault();
    element.click();
  });
  if (wanted.callout) marker.bindPopup(calloutOf(wanted.callout), { closeButton: false });
  return { marker, icon };
}

/** Brings the map's markers to what is wanted. The ones that stay keep their element, and with it the focus. */
export function showMarkers(
  map: leaflet.Map,
  shown: Map<string, ShownMarker>,
  markers: MapMarker[],
  onPress?: (id: string) => void,
): void {
  const wantedIds = new Set(markers.map(({ id }) => id));
  for (const [id, { marker }] of shown) {
    if (wantedIds.has(id)) continue;
    marker.remove();
    shown.delete(id);
  }
  for (const wanted of markers) {
    if (!Number.isFinite(wanted.latitude) || !Number.isFinite(wanted.longitude)) continue;
    const known = shown.get(wanted.id) ?? add(map, wanted, onPress);
    const icon = iconOf(wanted);
    if (known.icon !== icon) known.marker.setIcon(icon);
    shown.set(wanted.id, { marker: known.marker, icon });
    known.marker.setLatLng([wanted.latitude, wanted.longitude]);
    known.marker.setZIndexOffset(wanted.isSelected ? 1000 : 0);
    known.marker.getElement()?.setAttribute('alt', wanted.label);
  }
}
