import { expect, it } from 'vitest';
import { fileNameOf } from './fileName';

it.each([
  ['Ordonnance.pdf', 'application/pdf', 'Ordonnance.pdf'],
  ['Compte rendu 12/05/2024', 'application/pdf', 'Compte rendu 12 05 2024.pdf'],
  ['Photo.JPEG', 'image/jpeg', 'Photo.jpeg'],
  ['../../files/état.html', 'application/pdf', 'files état.html.pdf'],
  ['facture\u202Efdp.exe', 'application/pdf', 'facture fdp.exe.pdf'],
  ['..', 'text/plain', 'document.txt'],
  ['scan.tiff', 'image/tiff', 'scan.tiff'],
])('names the file of "%s" (%s) "%s"', (name, mimeType, expected) => {
  expect(fileNameOf({ name, mimeType })).toBe(expected);
});
