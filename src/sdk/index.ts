/** The SDK's one door. */
import { QVNativeControllerHtml5 } from './core/QVNativeControllerHtml5';
import { QVSdkMiddleware } from './core/QVSdkMiddleware';
import { QVLog } from './core/services/QVLog';

export const QVSDK = QVNativeControllerHtml5;

// A page that embeds the game looks for them by these names.
Object.assign(globalThis, { QVSDK, QVSdkMiddleware, QVLog });
