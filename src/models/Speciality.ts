import { modelOf } from './BaseModel';
import type { SpecialityRecord } from './records';

export class Speciality extends modelOf<SpecialityRecord>() {}
