/*
 * Puts into words, for a report, what may keep the hero from moving and where the other things of
 * the map are. The first half asks the scene's controls, its pads and the hero's own node. The
 * second joins what things() gives with what a walk over the map finds. Without a hero or a map
 * the first half says so and the second still answers.
 */
import { RigidBody } from '@/engine';
import { takesTouches } from '@/engine/input/hitTest';
import { HeroFate } from '@/level/kit/actors/HeroFate';
import type { vGameScene } from '@/level/scene/vGameScene';
import { nameOf } from '@/play/aim';
import { currentScene } from '@/play/openStage';
import { heroOf } from './Attempt';
import { things } from './whims';

const MOVES = ['left', 'right', 'jump'] as const;
/** Things told, so that a report can be read. */
const MOST = 14;

/** What holds the hero and where things are, for whoever looks for the cause. */
export const whyHeld = (): string => `${heroWords()}\nthings: ${whereThingsAre()}`;

function heroWords(): string {
  const hero = heroOf();
  // The cast checks nothing: another kind of scene, or none, may be open, so _map is tested before
  // it is used.
  const scene = currentScene() as unknown as vGameScene;
  if (!hero || !scene?._map) return 'there is no hero';
  const { controls } = scene._map;
  const body = hero.node.getComponent(RigidBody);
  const { x, y, parent, activeInScene } = hero.node;
  const locked = MOVES.filter((move) => controls.isLocked(move));
  // A scene without pads has all three moves listed here.
  const padless = MOVES.filter((move) => !scene.pads?.live(move));
  // A clause with nothing to tell is null, false or 0, as from an empty list, and the filter drops
  // it before the joining.
  return [
    `hero at ${Math.round(x)}, ${Math.round(y)} in ${parent && nameOf(parent)}`,
    locked.length && `locked: ${locked.join(' ')}`,
    padless.length && `no pad: ${padless.join(' ')}`,
    hero.bHelpless && 'helpless',
    hero.node.getComponent(HeroFate)?.bSealed && 'his end is sealed',
    hero.moveSpeed1 === 0 && 'speed 0',
    !activeInScene && 'hidden',
    body && !body.enabled && 'body off',
    body && body.type !== 'dynamic' && `body ${body.type}`,
  ]
    .filter(Boolean)
    .join(', ');
}

function whereThingsAre(): string {
  // A set, so that a thing which the walk meets again is told once. These come first and so
  // outlast the cut to MOST: of 20 found, the last six go untold.
  const found = new Set(things());
  currentScene()?._map?.walk((node) => {
    if (!node.activeInScene) return;
    if (node.getComponent(RigidBody)?.type === 'dynamic' || takesTouches(node)) found.add(node);
  });
  const words = [...found].map(
    (node) => `${nameOf(node)} ${Math.round(node.x)},${Math.round(node.y)}`,
  );
  return words.slice(0, MOST).join('; ');
}
