import type { AnyRecord, Id } from '../types';
import type { Feature } from '../workers/types';

export interface PlaceProperties extends AnyRecord {
  id?: Id;
  label?: string;
  name?: string;
  housenumber?: string;
  street?: string;
  postcode?: string;
  city?: string;
  /** The INSEE code of the municipality. */
  citycode?: string;
  type?: string;
  /** Relevance from 0 to 1. */
  score?: number;
  shortName?: string;
}

/** A GeoJSON feature: every source of addresses answers in this form, or is brought into it. */
export interface Place extends Feature {
  /** Absent for a region or a department. */
  geometry?: { type: string; coordinates: number[] };
  properties: PlaceProperties;
}

/** The form of a place that the app works with. */
export interface AddressRecord {
  city: string;
  country: string;
  longitude: number | '';
  latitude: number | '';
  number: string;
  street: string;
  zipCode: string;
  citycode: string;
  fullAddress: string;
  type?: string;
  id?: Id;
  label: string;
  location?: Place['geometry'];
  shortName: string;
  rawData: Place;
}

export function transformAddress(place: Place): AddressRecord {
  const { geometry, properties } = place;
  const [longitude = '', latitude = ''] = geometry?.coordinates ?? [];
  const street = properties.type === 'street' ? properties.name : properties.street;
  return {
    city: properties.city ?? '',
    country: 'France',
    longitude,
    latitude,
    number: properties.housenumber ?? '',
    street: street ?? '',
    zipCode: properties.postcode ?? '',
    citycode: properties.citycode ?? '',
    fullAddress: properties.label ?? '',
    type: properties.type,
    id: properties.id,
    label: `${properties.label ?? ''} ${properties.postcode ? `(${properties.postcode})` : ''}`,
    location: geometry,
    shortName: properties.shortName ?? '',
    rawData: place,
  };
}
