import type { AnyRecord, Id } from '@core/types';

/** What a model is built from; nothing gives a model without fields. */
export type ModelSource = AnyRecord | null | false;

/**
 * A server's record with the platform's rules as operations. Every field of the record stays, known or not.
 * Operations belong to the class: a copy by spreading holds the fields alone, and its class builds it anew.
 */
export class _BaseModel {
  constructor(record?: ModelSource) {
    this._loadJson(record);
  }

  _loadJson(record?: ModelSource): void {
    if (!record) return;
    const operations = Object.getPrototypeOf(this);
    for (const name of Object.keys(record)) {
      // A field must not hide the operation of the same name.
      if (!(name in operations)) (this as AnyRecord)[name] = record[name];
    }
  }

  getId(): Id | false {
    return this.get('id') || this.get('_id') || false;
  }

  get(name: string): AnyRecord[string] {
    return (this as AnyRecord)[name];
  }

  /** The fields alone, nested models as they are. */
  json(): AnyRecord {
    return { ...this };
  }
}

/**
 * The base of a class whose records have these fields.
 * Declared in the class itself, the fields would be emptied after the base has copied the record.
 */
export const modelOf = <Fields extends object>() =>
  _BaseModel as new (record?: ModelSource) => _BaseModel & Fields;
