/** What the browser's map uses of its library, which comes without types. */
declare module 'leaflet' {
  // Latitude comes first. Both are plain numbers, so swapping them would still compile.
  type Place = [latitude: number, longitude: number];
  type Corners = [southWest: Place, northEast: Place];

  export interface Map {
    /**
     * `padding` is horizontal, then vertical, in pixels.
     */
    fitBounds(corners: Corners, options?: { padding?: [number, number]; animate?: boolean }): this;
    invalidateSize(options?: { pan?: boolean }): this;
    on(event: 'click', listener: () => void): this;
    remove(): void;
  }

  export interface Icon {
    options: { iconUrl: string };
  }

  export interface Marker {
    addTo(map: Map): this;
    on(event: 'click', listener: () => void): this;
    /**
     * Undefined until the marker has been added to a map, so `addTo` has to come before it.
     */
    getElement(): HTMLElement | undefined;
    setIcon(icon: Icon): this;
    setLatLng(place: Place): this;
    /**
     * Comes on top of the order that Leaflet derives from a marker's height on the screen; 1000
     * lifts one above its neighbours.
     */
    setZIndexOffset(offset: number): this;
    bindPopup(content: HTMLElement, options?: object): this;
    unbindPopup(): this;
    remove(): void;
  }

  interface Layer {
    addTo(map: Map): unknown;
  }

  export function map(element: HTMLElement, options: object): Map;
  export function marker(place: Place, options: object): Marker;
  export function icon(options: object): Icon;
  export function tileLayer(address: string, options: object): Layer;
  export const control: { zoom(options: object): Layer; attribution(options: object): Layer };
}
