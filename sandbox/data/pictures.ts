import { crc32, deflateSync } from 'node:zlib';
import { hashOf } from './seeded';

type Color = readonly [red: number, green: number, blue: number];
/** What is seen at a point; x and y go from 0 to 1. */
type Painting = (x: number, y: number) => Color;

const SMOOTHING = 2;

const chunk = (type: string, data: Buffer): Buffer => {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const checksum = Buffer.alloc(4);
  checksum.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, checksum]);
};

function png(size: number, painting: Painting): Buffer {
  const line = 1 + size * 3;
  const pixels = Buffer.alloc(line * size);
  for (let row = 0; row < size; row += 1) {
    for (let column = 0; column < size; column += 1) {
      const sum = [0, 0, 0];
      for (let sample = 0; sample < SMOOTHING ** 2; sample += 1) {
        const x = (column + (0.5 + (sample % SMOOTHING)) / SMOOTHING) / size;
        const y = (row + (0.5 + Math.floor(sample / SMOOTHING)) / SMOOTHING) / size;
        painting(x, y).forEach((value, index) => (sum[index] = (sum[index] ?? 0) + value));
      }
      sum.forEach((value, index) => (pixels[row * line + 1 + column * 3 + index] = value / SMOOTHING ** 2));
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, 2, 0, 0, 0], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

const ellipse = (x: number, y: number, centerX: number, centerY: number, width: number, height: number) =>
  ((x - centerX) / width) ** 2 + ((y - centerY) / height) ** 2 < 1;

const of = (colors: readonly Color[], seed: string): Color =>
  colors[Math.floor(hashOf(seed) * colors.length)] as Color;

const SKINS: Color[] = [
  [255, 219, 190],
  [240, 194, 160],
  [198, 142, 103],
  [141, 91, 62],
  [92, 58, 42],
];
const HAIR: Color[] = [
  [44, 34, 30],
  [92, 61, 40],
  [166, 115, 62],
  [214, 177, 110],
  [150, 150, 155],
];
const WALLS: Color[] = [
  [206, 232, 230],
  [214, 224, 245],
  [247, 225, 211],
  [226, 240, 214],
  [240, 222, 238],
];
const CLOTHES: Color[] = [
  [250, 250, 250],
  [76, 161, 163],
  [61, 90, 128],
  [120, 170, 200],
];

/** A calm portrait: shoulders, face and hair before a plain wall. */
function portrait(id: string, hasLongHair: boolean): Painting {
  const skin = of(SKINS, `${id}skin`);
  const hair = of(HAIR, `${id}hair`);
  const wall = of(WALLS, `${id}wall`);
  const clothes = of(CLOTHES, `${id}clothes`);
  return (x, y) => {
    if (ellipse(x, y, 0.5, 0.45, 0.17, 0.215) && y > 0.33 + (x - 0.45) ** 2) return skin;
    if (ellipse(x, y, 0.5, 0.4, 0.205, 0.22) && (hasLongHair || y < 0.42)) return hair;
    if (Math.abs(x - 0.5) < 0.075 && y > 0.5 && y < 0.73) return skin;
    if (ellipse(x, y, 0.5, 1.02, 0.38, 0.34)) return clothes;
    if (hasLongHair && Math.abs(x - 0.5) < 0.2 && y > 0.4 && y < 0.68) return hair;
    return wall;
  };
}

/** A house front with its windows and door. */
function place(id: string): Painting {
  const front = of(WALLS, `${id}front`);
  return (x, y) => {
    if (y > 0.9) return [190, 205, 180];
    if (x < 0.14 || x > 0.86 || y < 0.22) return [178, 215, 240];
    if (y < 0.27) return [120, 130, 145];
    if (Math.abs(x - 0.5) < 0.07 && y > 0.7) return [76, 161, 163];
    const column = ((x - 0.14) / 0.72) * 4;
    const row = ((y - 0.27) / 0.63) * 3;
    const isWindow = Math.abs((column % 1) - 0.5) < 0.25 && Math.abs((row % 1) - 0.45) < 0.28 && row < 2;
    return isWindow ? [235, 247, 255] : front;
  };
}

/** Something like the X-ray of a hand. */
const xray: Painting = (x, y) => {
  const finger = Math.floor((x - 0.2) / 0.15);
  const middle = 0.275 + finger * 0.15;
  const top = 0.32 - 0.09 * Math.sin(((finger + 0.8) / 4.2) * Math.PI);
  const isBone =
    finger >= 0 &&
    finger < 4 &&
    y > top &&
    y < 0.8 &&
    Math.abs(x - middle) < 0.026 + 0.012 * Math.cos(y * 38);
  const isFlesh =
    ellipse(x, y, 0.5, 0.7, 0.33, 0.24) ||
    (finger >= 0 && finger < 4 && y > top - 0.03 && y < 0.7 && Math.abs(x - middle) < 0.06);
  return isBone ? [225, 232, 240] : isFlesh ? [70, 84, 100] : [14, 18, 24];
};

const drawn = new Map<string, Buffer>();

/** "portrait_12", "place_7" or "xray": drawn once, from nothing but the name. */
export function picture(id: string, isWoman = false): Buffer {
  const known = drawn.get(id);
  if (known) return known;
  const painting = id.startsWith('portrait_')
    ? portrait(id, isWoman)
    : id.startsWith('place_')
      ? place(id)
      : xray;
  const file = png(id === 'xray' ? 320 : 128, painting);
  drawn.set(id, file);
  return file;
}
