import {
  type Action,
  all,
  backIn,
  backOut,
  bounceOut,
  call,
  delay,
  type Easing,
  fadeTo,
  jumpTo,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  sineInOut,
  tweenTo,
  type Vec2,
} from '@/engine';
import { Tools } from '@/framework';
import {
  appear,
  face,
  fight,
  figureOf,
  fling,
  GROUND_Y,
  lockHero,
  lose,
  play,
  say,
  sound,
  vanish,
  win,
} from '@/level/kit';
import type { map135 } from './map135';

/** Height from which rope and thief come, and at which he hangs above the cases. */
export const ROOF = 450;
const HOVER = 76;
/** Pixels that he keeps to the left of the diamond. */
const REACH = 47;
const DARKNESS = 100;
const LIGHT_SOUND = 149;
const BRIEFLY = { hold: 0.8, open: 0.15, close: 0.15 };

const toHeight = (node: Node, y: number, seconds: number, easing: Easing = sineInOut) =>
  on(node, tweenTo(seconds, { y }).ease(easing));

/** The light goes out, and the thief comes for the diamond, wherever it is. */
export function heist(level: map135): Action[] {
  const { nodeMonster: thief, nodeShenZi: rope, nodeLinght: light } = level;
  const loot = thief.parent!.convertToNodeSpaceAR(level.nodeZhuanShi.worldPosition);
  const { min, max } = level.nodeFollow;
  const pan = tweenTo(1, { x: Tools.clampf(loot.x, min, max) }).ease(sineInOut);
  return [
    lockHero(),
    call(() => figureOf(thief)!.setAttachment('shadow', null)),
    on(thief, put({ x: loot.x - REACH })),
    on(rope, put({ x: loot.x - REACH })),
    on(light, put({ x: loot.x })),
    ...['labelDesc', 'clock'].map((name) => meanwhile(on(level.find(name)!, fadeTo(1, 0)))),
    all(on(level.nodeBg, fadeTo(1, DARKNESS)), on(level.getCameraNode(), pan)),
    sound(LIGHT_SOUND),
    on(light, scaleTo(0.5, 1)),
    call(() => level.closeAreas()),
    toHeight(rope, loot.y, 1, backOut),
    later(() => {
      const bBaited = level.nodeZhanGui1.holds(level.nodeZhuanShi);
      if (bBaited && level.nodeZhanGui2.holds(level.nodeGou)) return dogWins(level);
      if (bBaited && level.nodeZhanGui2.holds(level.nodeBaoAn)) return guardLoses(level, loot);
      return nobodyStopsHim(level, loot);
    }),
  ];
}

function dogWins(level: map135): Action[] {
  const { nodeMonster: thief, nodeGou: dog, nodeReward: reward } = level;
  const x = level.nodeZhanGui2.node.x - 70;
  return [
    toHeight(thief, HOVER, 0.5),
    play(thief, 'jingxia'),
    meanwhile(say(thief, '怎么有狗！', BRIEFLY)),
    play(dog, 'move'),
    ...springOut(level, dog, 1),
    fight([thief, dog]),
    fling(thief, { by: { x: -500, y: 300 }, spin: 720 }),
    on(dog, jumpTo(0.5, x, GROUND_Y, 60)),
    play(level.nodeRole, 'dance'),
    // Out of the dark above, as promised on the poster.
    on(reward, put({ x: x - 5, y: ROOF })),
    appear(reward),
    meanwhile(say(dog, '汪！赏金！', BRIEFLY)),
    toHeight(reward, GROUND_Y + 14, 0.5, bounceOut),
    win(),
  ];
}

function guardLoses(level: map135, loot: Vec2): Action[] {
  const { nodeMonster: thief, nodeBaoAn: guard } = level;
  return [
    toHeight(thief, HOVER, 0.5),
    play(guard, 'angry'),
    meanwhile(say(thief, '就凭你？', BRIEFLY)),
    ...springOut(level, guard, 0.5),
    fight([thief, guard]),
    fling(guard, { by: { x: 500, y: 300 }, spin: -720 }),
    delay(0.5),
    toHeight(thief, loot.y, 0.5, backOut),
    vanish(guard),
    ...grab(level, { x: 0, y: 35 }),
    toHeight(thief, ROOF, 1, backIn),
    lose(),
  ];
}

function nobodyStopsHim(level: map135, loot: Vec2): Action[] {
  const { nodeMonster: thief, nodeShenZi: rope } = level;
  return [
    toHeight(thief, loot.y, 1),
    meanwhile(say(thief, '放哪儿都是我的！', BRIEFLY)),
    delay(0.5),
    ...grab(level, { x: 50, y: 10 }),
    all(toHeight(thief, ROOF, 1, backIn), toHeight(rope, ROOF, 1, backIn)),
    lose(),
  ];
}

/** Out of the second case and at the thief's throat, in so many seconds. */
function springOut(
  { nodeMonster: thief, nodeLayout }: map135,
  who: Node,
  seconds: number,
): Action[] {
  const leap = 0.35;
  return [
    call(() => who.moveInto(nodeLayout)),
    face(who, thief),
    on(who, delay(seconds - leap), jumpTo(leap, thief.x + 60, HOVER, 50)),
  ];
}

/** One second in a cloud, out of which he comes with the diamond at this place of his own. */
function grab(
  { nodeMonster: thief, nodeZhuanShi: diamond, nodeZhanGui1 }: map135,
  at: Vec2,
): Action[] {
  const pocket = call(() => {
    if (nodeZhanGui1.holds(diamond)) nodeZhanGui1.breakOpen();
    diamond.parent = thief;
    Object.assign(diamond, { ...at, scale: 1, angle: 0 });
  });
  return [
    meanwhile(fight([thief], { sound: null, scale: 1.1, offset: { x: 20, y: -10 } })),
    delay(0.5),
    pocket,
    play(thief, 'dance'),
    delay(0.5),
  ];
}
