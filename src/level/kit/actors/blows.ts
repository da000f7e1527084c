import {
  type Action,
  backOut,
  call,
  delay,
  ifStopped,
  later,
  Node,
  Skeleton,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { puff } from '@/level/motion/puff';
import { sound } from '../cutscene/steps';
import { dropPose, figureOf, heroOf, middleOf, stageOf, strikePose } from './actor';

const FIGHT_SOUND = 200;
/** Above the actors, below their bubbles. */
const CLOUD_ORDER = 50;
const FALLS = { back: ['daodi1', 'daodi2'], forward: ['dao_qian01', 'dao_qian02'] };

interface Hit {
  sound?: number | null;
  scale?: number;
  /** From the middle of his body. */
  x?: number;
  y?: number;
}

/** A blow lands on him, with a pop. */
export const hit = (who: Node, { sound = null, scale, x = 0, y = 0 }: Hit = {}): Action =>
  call(() => {
    const middle = middleOf(who);
    puff(who, { x: middle.x + x, y: middle.y + y }, sound, scale);
  });

interface KnockDown {
  falls?: keyof typeof FALLS;
  /** False for who faints, trips or is scared to death. */
  pop?: boolean;
  sound?: number | null;
  /** 0.5 is slow motion. */
  timeScale?: number;
}

/** He falls over and stays down, also after a landing. The list goes on at once: `knockDown(hero), lose(1)`. */
export const knockDown = (who: Node, how: KnockDown = {}): Action => {
  const { falls = 'back', pop = true, timeScale = 1 } = how;
  const fall = call(() => {
    setDown(who, true, timeScale);
    strikePose(who, ...FALLS[falls]);
  });
  return seq(fall, sound(how.sound ?? null), ...(pop ? [hit(who)] : []));
};

export const getUp = (who: Node): Action =>
  call(() => {
    setDown(who, false, 1);
    dropPose(who);
  });

function setDown(who: Node, bDown: boolean, timeScale: number): void {
  const hero = heroOf(who);
  if (hero) hero.bHelpless = bDown;
  figureOf(who)!.timeScale = timeScale;
}

interface Fight {
  seconds?: number;
  sound?: number | null;
  scale?: number;
  /** By which the cloud is moved from the middle between them. */
  offset?: Vec2;
}

/** A cloud of fists and boots covers them for a while. */
export const fight = (fighters: Node[], how: Fight = {}): Action =>
  later(() => {
    const { seconds = 1, scale = 1.3, offset = { x: 0, y: 0 } } = how;
    const cloud = stageOf(fighters[0]).addChild(new Node('nodeDaJia'), CLOUD_ORDER);
    const middles = fighters.map(middleOf);
    const mean = (axis: 'x' | 'y') =>
      middles.reduce((sum, middle) => sum + middle[axis] / middles.length, offset[axis]);
    cloud.worldPosition = { x: mean('x'), y: mean('y') };
    cloud.addComponent(Skeleton, { path: 'skeleton/fight', animation: 'attack' });
    cloud.scale = scale / 2;
    cloud.runAction(scaleTo(0.15, scale).ease(backOut));
    const settle = () => cloud.destroy();
    const noise = sound(how.sound === undefined ? FIGHT_SOUND : how.sound);
    return [noise, ifStopped(delay(seconds), settle), call(settle)];
  });
