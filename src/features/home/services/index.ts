export { CodePushService } from './CodePushService';
export { DocumentService } from './DocumentService';
export { SpotLightService } from './SpotLightService';
