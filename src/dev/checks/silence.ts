import { app, Label, type Node, Skeleton, Sprite, type Vec2 } from '@/engine';
import type { vGameScene } from '@/level/scene/vGameScene';
import { nameOf, offScreenBy, plus, spotOf, whyUnseen } from '@/play/aim';
import { findStage, type Stage } from '@/play/findStage';
import { Hands, type NextFrame } from '@/play/Hands';
import { newGame } from '@/play/newGame';
import { currentScene } from '@/play/openStage';
import { playFileOf } from '@/play/playFiles';
import { enter, playStage } from '@/play/playStage';
import type { Check } from './Check';

/** Frames from one look to the next, and looks at a touch and at what comes of it. */
const GLANCE = 9;
const GLANCES = 7;
/** Pixels of a thing that a player takes for one: neither a detail nor the backdrop. */
const THING = { least: 34, most: 420 };
/** Pixels between two things worth trying. */
const APART = 26;
const PULL = { x: 60, y: 40 };
/** Pictures of which nobody expects an answer. */
const NO_THINGS = /cloud|pit|bubble|glow|heatLine|gaze|rays|stink|warning|noise.wave|effect.speed/;

type Touch = (hands: Hands) => Promise<void>;

/** All that a player could see or hear of the game at one moment. */
function glance(sounds: number): string {
  const seen = [String(sounds)];
  app.scene.walk((node) => {
    const { x, y, scaleX, scaleY, angle, lean, opacity } = node;
    const look = [x, y, 100 * scaleX, 100 * scaleY, angle, lean, opacity].map(Math.round);
    const content = node.getComponent(Label)?.text ?? node.getComponent(Sprite)?.path ?? '';
    if (node.active) seen.push(`${look} ${content}`);
  });
  return seen.join('\n');
}

function things(level: Node): { name: string; at: Vec2 }[] {
  const found: { name: string; at: Vec2 }[] = [];
  level.walk((node) => {
    const path = (node.getComponent(Sprite) ?? node.getComponent(Skeleton))?.path;
    if (!path || NO_THINGS.test(path) || whyUnseen(node)) return;
    const at = spotOf(node);
    const { width, height } = node.getOwnBoxToWorld();
    const isThing = Math.min(width, height) > THING.least && Math.max(width, height) < THING.most;
    const isNew = found.every((other) => Math.hypot(other.at.x - at.x, other.at.y - at.y) > APART);
    if (isThing && isNew && !offScreenBy(at)) found.push({ name: `${nameOf(node)} (${path})`, at });
  });
  return found;
}

/** Plays the first seconds of the win, and leaves it there. False if that is all of it. */
async function playFor(seconds: number, stage: Stage, nextFrame: NextFrame): Promise<boolean> {
  const { win, terms } = await playFileOf(stage);
  const { end } = await playStage(stage, win, nextFrame, { terms, stays: seconds });
  return end === 'stuck';
}

/** Opens the stage, always with the same chance, and tells what is seen during a touch, or without one. */
async function watch(place: string, after: number, touch?: Touch) {
  const { players, nextFrame } = await newGame();
  const stage = findStage(place);
  const isOn = after
    ? await playFor(after, stage, nextFrame)
    : await enter(stage, nextFrame).then(() => true);
  const { _map: level } = currentScene() as unknown as vGameScene;
  const inReach = isOn ? things(level ?? currentScene()!) : [];
  const glances: string[] = [];
  const look = () => {
    if (app.frame % GLANCE === 0) glances.push(glance(players.length));
  };
  const hands = new Hands(() => nextFrame().then(look), currentScene);
  await touch?.(hands);
  while (glances.length < GLANCES) await hands.frame();
  return { inReach, seen: glances.slice(0, GLANCES).join('\n\n') };
}

/** Towards the middle of the screen, so that the finger stays on it. */
function inwards({ x, y }: Vec2): Vec2 {
  const middle = spotOf(currentScene()!);
  return plus({ x, y }, { x: x > middle.x ? -PULL.x : PULL.x, y: y > middle.y ? -PULL.y : PULL.y });
}

/** Finds what looks like a thing and gives no sign when it is tapped or pulled. */
export const silence: Check = {
  async run(place, { after = 0 }) {
    const { inReach, seen } = await watch(place, after);
    const silent: string[] = [];
    for (const { name, at } of inReach) {
      const point = (screen: Vec2) => currentScene()!.convertToNodeSpaceAR(screen);
      const tap = await watch(place, after, ({ tap }) => tap(point(at)));
      const pull = await watch(place, after, ({ drag }) => drag(point(at), point(inwards(at))));
      const vain = [tap.seen === seen && 'tapped', pull.seen === seen && 'pulled'].filter(Boolean);
      if (vain.length) silent.push(`${name} when ${vain.join(' or ')}`);
    }
    const text = silent.length
      ? `silent:\n${silent.join('\n')}`
      : `${inReach.length} things answer`;
    return [{ passed: !silent.length, text, seconds: app.time }];
  },
};
