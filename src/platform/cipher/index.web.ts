import type { EncryptionModule } from '@core/crypto/cipher';
import { createWebCipher } from '@core/crypto/webCipher';

export const cipher: EncryptionModule = createWebCipher();
