/*
 * Puts the rules that Leaflet's elements rely on into the page, as a single style element. Theme
 * colours, fonts and the touch target are filled into the text once, when the module is evaluated.
 * The rules stack the layers (tiles 200, markers 600, popups 700, controls 1000), hide a tile
 * until it has loaded, and use `touch-action` to leave drag and pinch to the map. A map drawn
 * before `addLeafletStyles` has run would have its tiles and markers in the normal flow of the
 * page, instead of on top of each other.
 */
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';

/**
 * The map library's own style sheet, as far as our maps need it. As a file of its own, the bundler would let every
 * visit load it before the first screen.
 */
const rules = `
.leaflet-container { overflow: hidden; outline-offset: -3px; background: ${colors.lightBlue};
  font: 12px/1.5 ${fonts.regular}; -webkit-tap-highlight-color: transparent }
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-layer
  { position: absolute; left: 0; top: 0 }
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none }
.leaflet-tile { visibility: hidden; mix-blend-mode: plus-lighter }
.leaflet-tile-loaded { visibility: inherit }
.leaflet-tile-container, .leaflet-marker-icon { pointer-events: none }
.leaflet-marker-icon.leaflet-interactive { pointer-events: auto; cursor: pointer }
.leaflet-container.leaflet-touch-zoom { touch-action: pan-x pan-y }
.leaflet-container.leaflet-touch-drag { touch-action: pinch-zoom }
.leaflet-container.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none }
.leaflet-grab { cursor: grab }
.leaflet-dragging .leaflet-grab { cursor: grabbing }

.leaflet-pane { z-index: 400 }
.leaflet-tile-pane { z-index: 200 }
.leaflet-marker-pane { z-index: 600 }
.leaflet-popup-pane { z-index: 700; cursor: auto }

.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1) }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none }
.leaflet-zoom-anim .leaflet-zoom-hide { visibility: hidden }

.leaflet-top, .leaflet-bottom { position: absolute; z-index: 1000; pointer-events: none }
.leaflet-top { top: 0 }
.leaflet-bottom { bottom: 0 }
.leaflet-left { left: 0 }
.leaflet-right { right: 0 }
.leaflet-control { pointer-events: auto; cursor: auto }
.leaflet-control-attribution { padding: 0 5px; color: ${colors.mainGrey}; background: rgba(255, 255, 255, 0.8) }
.leaflet-control-attribution a { color: inherit }

.leaflet-bar { margin: 10px; border-radius: 8px; overflow: hidden; box-shadow: 0 1px 4px rgba(0, 0, 0, 0.3) }
.leaflet-bar a { display: block; width: ${TOUCH_TARGET}px; height: ${TOUCH_TARGET}px; background: white;
  color: ${colors.mainGrey}; font-size: 22px; line-height: ${TOUCH_TARGET}px; text-align: center; text-decoration: none }
.leaflet-bar a + a { border-top: 1px solid ${colors.separator} }
.leaflet-bar a:focus-visible { outline-offset: -3px }
.leaflet-bar a.leaflet-disabled { color: ${colors.grey}; cursor: default }

.leaflet-popup { position: absolute; margin-bottom: 20px; text-align: center }
.leaflet-popup-content-wrapper { padding: 1px; border-radius: 12px; text-align: left }
.leaflet-popup-content { margin: 12px 16px; color: ${colors.mainGrey}; font-size: 14px; line-height: 1.3 }
.leaflet-popup-tip-container { position: absolute; left: 50%; width: 40px; height: 20px; margin: -1px 0 0 -20px;
  overflow: hidden; pointer-events: none }
.leaflet-popup-tip { width: 17px; height: 17px; margin: -9px auto 0; transform: rotate(45deg) }
.leaflet-popup-content-wrapper, .leaflet-popup-tip { background: white; box-shadow: 0 3px 14px rgba(0, 0, 0, 0.3) }
`;

/**
 * Belongs to the module rather than to a map, so that several maps share one sheet. The sheet
 * stays in the page when a map goes, so this never returns to false.
 */
let isAdded = false;

export function addLeafletStyles(): void {
  // Each map may therefore call this when it appears: a second call leaves the document untouched.
  if (isAdded) return;
  isAdded = true;
  const style = document.createElement('style');
  // Filled in before the element is attached, so that the browser reads the sheet once and
  // complete.
  style.textContent = rules;
  // At the end of the head, these rules win over equally specific ones in the sheets before them.
  document.head.append(style);
}
