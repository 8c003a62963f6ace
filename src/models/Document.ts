import { getEnv } from '@/config/getEnv';
import { imageIs } from '@/services/pictures';
import { modelOf, type ModelSource } from './BaseModel';
import { extensionOf } from './fileExtensions';

interface DocumentFields {
  /** Set once the platform holds the document. */
  id?: string;
  /** The id, for lists. */
  key: string | null;
  name?: string;
  /** The media type. */
  type?: string;
  category?: string;
  /** Where a document that was picked on the device lies. */
  uri?: string;
  thumbnailS3Id?: string;
  creationDate?: string;
  updateDate?: string;
  profileId?: string;
  isSeen?: boolean;
  isSharedWithPatient?: boolean;
  sharedInformation?: {
    sourceUserType?: { name?: string };
    practitionerDestinationSet?: { practitionerId?: string }[];
    sharedDateTime?: string;
  };
}

/** A medical document, sent by the patient or by a practitioner. */
export class Document extends modelOf<DocumentFields>() {
  constructor(record?: ModelSource) {
    super(record);
    this.key = this.id || null;
  }

  hasMiniature(): boolean {
    return Boolean(this.thumbnailS3Id);
  }

  isImage(): boolean {
    return imageIs(this.type);
  }

  isPdf(): boolean {
    return this.type === 'application/pdf';
  }

  isText(): boolean {
    return this.type === 'text/plain';
  }

  isSentByPro(): boolean {
    return this.sharedInformation?.sourceUserType?.name === 'PRO';
  }

  isHosted(): boolean {
    return Boolean(this.id);
  }

  /** Asks for the headers of the signed-in account. */
  getURL(): string | null {
    return this.id ? `${getEnv('URL')}/pat/document-contents/${this.id}` : null;
  }

  getThumbnailURL(): string | null {
    return this.getURL();
  }

  getExtension(): string | undefined {
    return this.uri?.split('.').at(-1) || extensionOf(this.type);
  }
}
