// The app doesn't use this file: its cards are `CardHcd`.
import { _BaseModel } from './BaseModel';

export class Card extends _BaseModel {}
