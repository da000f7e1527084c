import { AssetStore } from './AssetStore';

/**
 * The game's resources. Drawings, skeletons, clips, particles and JSON files are found by themselves
 * (`ownFinders.ts`); prefabs, code, sounds and images from the web are found by whoever registers a finder for them.
 */
export const assets = new AssetStore();
