import type { Node } from '@/engine';
import { levelOf } from '../bases/levelOf';
import type { vGameScene } from './vGameScene';

/** The scene with the pads and buttons, around the level in which a node stands. */
export const sceneOf = (node: Node) => levelOf(node).context.gameSceneRef as vGameScene;
