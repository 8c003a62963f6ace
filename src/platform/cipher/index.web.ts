import type { CipherModule } from '@core/crypto/cipher';
import { createWebCipher } from '@core/crypto/webCipher';

export const cipher: CipherModule = createWebCipher();
