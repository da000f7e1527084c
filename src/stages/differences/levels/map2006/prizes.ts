import {
  all,
  backInOut,
  call,
  delay,
  hide,
  jumpTo,
  type Node,
  on,
  rotateTo,
  scaleTo,
  seq,
} from '@/engine';
import { Tools } from '@/framework';
import { appear, cutScene, play, puff, vanish } from '@/level/kit';
import { Lively } from '@/level/motion/Lively';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { type DifferencesLevel, type Pair, PICTURE } from '@/stages/differences/kit';

const PRIZE_SOUND = 116;
/** The key of the wheel, with room around it for a thumb. */
const KEY = '2d/map2006/key';
const GIFTS = ['2d/ui/map4/f174', '2d/ui/map15/h205'];
/** Nothing lands farther from the middle of its picture. */
const REACH = PICTURE.width / 2 - 55;
/** Pixels between two things on the ground at which neither hides the other. */
const ROOM = 90;
/** Pixels that a prize jumps aside, from and to. */
const KEY_JUMP = [60, 90];
const GIFT_JUMP = [90, 150];

/** A pair of keys jumps off the wheel. */
export function giveKey(level: DifferencesLevel, landed: (keys: Pair) => void): void {
  const keys = takeOff(level, level.pair('nodeWheelItemKey#'), [KEY, KEY], 'key');
  const x = landingOf(level, keys, KEY_JUMP);
  mgrSound.play(PRIZE_SOUND);
  keys.run((key, side) => {
    key.scale = 0.5;
    key.anchorY = 0;
    return [
      all(jumpTo(0.5, x, floorOf(level), 30), seq(delay(0.3), scaleTo(0.2, 0.8))),
      call(() => side === 1 && landed(keys)),
    ];
  });
}

/** Each wheel gives another gift, and its keeper has seen why. */
export function giveGift(level: DifferencesLevel, given: () => void): void {
  const icons = level.pair('nodeWheelItemGift#');
  const boxes = level.pair('nodeGiftBox#');
  for (const pair of [icons, boxes]) {
    const { scale } = pair.left;
    pair.run(() => [scaleTo(0.2, 1.7 * scale), scaleTo(0.2, 1.5 * scale)]);
  }
  cutScene(
    level,
    delay(0.4),
    call(given),
    call(() => throwGifts(level, icons)),
    call(() => breakWheels(level)),
  );
}

function throwGifts(level: DifferencesLevel, icons: Pair): void {
  const gifts = takeOff(level, icons, GIFTS, 'gift');
  const x = landingOf(level, gifts, GIFT_JUMP);
  const size = 1 + Tools.random(-20, 20) / 100;
  gifts.run((gift) => {
    gift.scale = size / 2;
    return [all(jumpTo(0.5, x, floorOf(level) - 10 + gift.width / 2, 30), scaleTo(0.5, size))];
  });
  level.awaitTap(gifts, { scale: 1 / size });
}

function breakWheels(level: DifferencesLevel): void {
  level.pair('nodeBangZi#').run((stick, side) => {
    const stand = level.pair('nodeWheelRoot#').both[side];
    const bubble = level.pair('nodeBubble#').both[side];
    return [
      play(level.pair('nodeKeeper#').both[side], 'shengqi_idle'),
      all(jumpTo(1, stand.x + 50, stand.y + 40, 50), rotateTo(1, 1080)),
      call(() => puff(stick, stick.worldPosition)),
      vanish(stick, stand.find('good')!),
      appear(stand.find('bad')!),
      call(() => loosen(stand.find(`CC_nodeWheelItemGift${side + 1}`)!.find('mark')!)),
      on(bubble, scaleTo(0.3, 1).ease(backInOut), delay(0.5), hide()),
    ];
  });
}

/** The question mark dangles from the gift, and shows the gap behind it. */
function loosen(mark: Node): void {
  mark.angle = 16;
  mark.addComponent(Lively, { sway: 14, period: 1.3, phase: 0 });
}

/** New pictures where the wheel shows an icon. */
function takeOff(level: DifferencesLevel, icons: Pair, pictures: string[], name: string): Pair {
  return level.pair('nodeItems#').map((layer, side) => {
    const prize = layer.addChild(mgrDirector.createSpriteNode(pictures[side]), 0, name);
    prize.worldPosition = icons.both[side].worldPosition;
    return prize;
  });
}

/** To one side or the other, where there is most room: not in the keeper's angry face, nor on what can be picked up. */
function landingOf(level: DifferencesLevel, prizes: Pair, [from, to]: number[]): number {
  const { left } = prizes;
  const lying = left.parent!.children.filter((other) => other !== left);
  const others = [...lying, level.pair('nodeKeeper#').left, level.nodeRole];
  const roomAt = (x: number) => Math.min(...others.map((other) => Math.abs(other.x - x)), ROOM);
  const ways = Array.from({ length: to - from + 1 }, (_, i) => from + i).flatMap((way) => [
    way,
    -way,
  ]);
  const places = ways.map((way) => Tools.clampf(left.x + way, -REACH, REACH));
  const most = Math.max(...places.map(roomAt));
  return Tools.randomArr(places.filter((x) => roomAt(x) === most))!;
}

/** Height of the ground among the prizes. */
const floorOf = (level: DifferencesLevel) =>
  level.pair('nodeGroud#').left.y - level.pair('nodeItems#').left.y;
