import { all, backInOut, call, delay, hide, jumpTo, on, rotateTo, scaleTo, seq } from '@/engine';
import { Tools } from '@/framework';
import { appear, cutScene, play, puff, vanish } from '@/level/kit';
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

/** A pair of keys jumps off the wheel. */
export function giveKey(level: DifferencesLevel, landed: (keys: Pair) => void): void {
  const keys = takeOff(level, level.pair('nodeWheelItemKey#'), [KEY, KEY], 'key');
  const x = landingOf(level, keys, Tools.random(60, 90));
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
  const x = landingOf(level, gifts, Tools.random(90, 150));
  const size = 1 + Tools.random(-20, 20) / 100;
  gifts.run((gift) => {
    gift.scale = size / 2;
    return [all(jumpTo(0.5, x, floorOf(level) - 10 + gift.width / 2, 30), scaleTo(0.5, size))];
  });
  level.awaitTap(gifts, { scale: 1.1 });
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
      on(bubble, scaleTo(0.3, 1).ease(backInOut), delay(0.5), hide()),
    ];
  });
}

/** New pictures where the wheel shows an icon. */
function takeOff(level: DifferencesLevel, icons: Pair, pictures: string[], name: string): Pair {
  return level.pair('nodeItems#').map((layer, side) => {
    const prize = layer.addChild(mgrDirector.createSpriteNode(pictures[side]), 0, name);
    prize.worldPosition = icons.both[side].worldPosition;
    return prize;
  });
}

/** To one side or the other; but not onto something that lies there, and not in the keeper's angry face. */
function landingOf(level: DifferencesLevel, prizes: Pair, far: number): number {
  const { left } = prizes;
  const lying = left.parent!.children.filter((other) => other !== left);
  const others = [...lying, level.pair('nodeKeeper#').left];
  const roomAt = (x: number) => Math.min(...others.map((other) => Math.abs(other.x - x)), ROOM);
  const places = [-far, far].map((way) => Tools.clampf(left.x + way, -REACH, REACH));
  const most = Math.max(...places.map(roomAt));
  return Tools.randomArr(places.filter((x) => roomAt(x) === most))!;
}

/** Height of the ground among the prizes. */
const floorOf = (level: DifferencesLevel) =>
  level.pair('nodeGroud#').left.y - level.pair('nodeItems#').left.y;
