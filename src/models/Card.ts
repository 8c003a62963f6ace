import { _BaseModel } from './BaseModel';

export class Card extends _BaseModel {}
