import {
  type Action,
  all,
  backIn,
  backOut,
  delay,
  fadeOut,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  tweenTo,
} from '@/engine';
import { appear, hopTo, play, say, sound, vanish } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';

const ENTRANCE_SOUND = 142;
/** Where a god comes from, and where he hovers. */
const HEAVEN = 500;
const HOVER = 50;
/** Pixels beyond the edge at which he is out of sight on any screen. */
const BEYOND = 220;

const offer = (shrine: Node, kind: 'Gold' | 'Flower'): Action[] => [
  vanish(shrine.find(`CC_nodeNail${kind}`)!),
  hopTo(shrine.find(`CC_node${kind}`)!, shrine.find('CC_nodeTriggerBox')!, { height: 100 }),
  vanish(shrine.find(`CC_node${kind}TouchArea`)!),
  meanwhile(delay(0.3), sound(ENTRANCE_SOUND)),
];

const descend = (god: Node): Action[] => [
  on(god, put({ y: HEAVEN })),
  appear(god),
  on(god, tweenTo(1, { y: HOVER })),
];

/** The god of wealth comes, takes it and goes. */
export function offerGold(shrine: Node): Action[] {
  const god = shrine.find('CC_nodeMammon')!;
  const twinkle = (mark: Node) =>
    on(mark, scaleTo(0.2, 1).ease(backOut), delay(0.2), scaleTo(0.2, 0).ease(backIn));
  return [
    ...offer(shrine, 'Gold'),
    ...descend(god),
    all(...god.children.filter(({ name }) => name === 'greed').map(twinkle)),
    play(god, 'dance'),
    meanwhile(say(god, '多谢老板！', { hold: 0.5 })),
    hopTo(shrine.find('CC_nodeGold')!, shrine.find('CC_nodeGoldPos')!, { height: 0 }),
    delay(0.5),
    later(() => on(god, tweenTo(1, { x: mgrDirector.width / 2 + BEYOND }))),
    vanish(god),
  ];
}

/** Cupid comes and stays. */
export function offerFlower(shrine: Node): Action[] {
  const [flower, cupid] = [shrine.find('CC_nodeFlower')!, shrine.find('CC_nodeGod')!];
  return [
    ...offer(shrine, 'Flower'),
    meanwhile(delay(0.3), on(flower, fadeOut(0.1)), vanish(flower)),
    ...descend(cupid),
    meanwhile(say(cupid, '想让谁动心呀？', { at: { x: 86, y: 10 }, toThe: 'right' })),
  ];
}
