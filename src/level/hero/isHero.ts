/*
 * Recognises the hero by the GameHero component on the collider's node.
 */
import type { Collider } from '@/engine';
import { GameHero } from './GameHero';

export const isHero = ({ node }: Collider): boolean => node.getComponent(GameHero) !== null;
