import {
  type Action,
  all,
  call,
  delay,
  meanwhile,
  moveBy,
  type Node,
  on,
  put,
  rotateTo,
  tweenTo,
} from '@/engine';
import {
  appear,
  hit,
  knockDown,
  lose,
  play,
  pose,
  relax,
  remark,
  sound,
  vanish,
} from '@/level/kit';
import { ARM } from './weapons';

const SOUND = { backfire: 209, cut: 203, spring: 141, blow: 172 };
/** Pixels from the monster to where its cut takes off, and seconds until it has passed the hero. */
const SLASH = { ahead: 70, seconds: 0.25 };

/** Pixels from his hand down to where the pieces lie. */
const TO_GROUND = 30;

export interface Duellists {
  hero: Node;
  monster: Node;
  slash: Node;
}

const aim = (hero: Node) => pose(hero, 'kaiqiang', 'qiang_idle');

/** The folding arm shoots out, or folds up. */
function stretch(weapon: Node, width: number, seconds = 0.1): Action {
  return all(
    on(weapon.find('arm')!, tweenTo(seconds, { width })),
    on(weapon.find('tip')!, tweenTo(seconds, { x: width })),
  );
}

/** The monster draws, and half a second later its cut is heard. */
const draw = ({ hero, monster, slash }: Duellists): Action[] => [
  play(monster, 'dd_badao', 'idle'),
  meanwhile(
    delay(0.35),
    appear(slash),
    on(
      slash,
      put({ x: monster.x - SLASH.ahead }),
      tweenTo(SLASH.seconds, { x: hero.x - SLASH.ahead }),
    ),
    vanish(slash),
  ),
  delay(0.5),
  sound(SOUND.cut),
];

export const withBareHands = (duellists: Duellists): Action[] => [
  ...draw(duellists),
  knockDown(duellists.hero),
  lose(0.5),
];

export const withTheGun = ({ hero, monster }: Duellists, gun: Node): Action[] => [
  delay(0.5),
  aim(hero),
  delay(0.2),
  hit(hero, { sound: SOUND.backfire, x: 20, y: 26 }),
  vanish(gun.find('down')!),
  pose(hero, 'burnt'),
  call(() => remark(monster, '我还没拔刀呢')),
  lose(1.5),
];

/** Whatever he holds is cut in two. The far piece flies so many pixels. */
export function withTooLittle(duellists: Duellists, weapon: Node, flies: number): Action[] {
  const { hero, monster } = duellists;
  const isArm = !!weapon.find('arm');
  return [
    delay(0.5),
    aim(hero),
    ...(isArm ? [sound(SOUND.spring), meanwhile(stretch(weapon, ARM.long))] : []),
    call(() => remark(monster, isArm ? '够长，可是不疼' : '太短了')),
    delay(0.5),
    ...draw(duellists),
    delay(0.5),
    call(() => weapon.moveInto(hero.parent!)),
    meanwhile(on(weapon.find('left')!, moveBy(0.3, 0, -TO_GROUND))),
    meanwhile(on(weapon.find('down')!, moveBy(0.5, flies, -TO_GROUND))),
    knockDown(hero, { pop: false }),
    lose(1),
  ];
}

export const withTheLongMallet = ({ hero, monster }: Duellists, weapon: Node): Action[] => [
  aim(hero),
  sound(SOUND.spring),
  stretch(weapon, ARM.long),
  delay(0.5),
  on(weapon.find('mallet')!, rotateTo(0.05, 0)),
  knockDown(monster, { sound: SOUND.blow }),
  meanwhile(
    delay(0.3),
    stretch(weapon, ARM.folded, 0.2),
    on(weapon.find('mallet')!, rotateTo(0.2, 90)),
  ),
  relax(hero),
];
