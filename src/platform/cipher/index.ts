import QuickCrypto, { install } from 'react-native-quick-crypto';
import type { EncryptionModule } from '@core/crypto/cipher';
import { createNodeCipher } from '@core/crypto/nodeCipher';

// Also brings the secure random values and the native base64 codec that the app's other code finds as globals.
install();

export const cipher: EncryptionModule = createNodeCipher(QuickCrypto);
