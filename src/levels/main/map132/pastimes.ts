import {
  type Action,
  all,
  call,
  cubicIn,
  delay,
  fadeOut,
  forever,
  getHost,
  ifStopped,
  jumpTo,
  later,
  meanwhile,
  moveBy,
  Node,
  on,
  put,
  rotateTo,
  Sprite,
  seq,
} from '@/engine';
import { clearRolePhysic, face, pose, remark, say, soundUntilWon, walkTo } from '@/level/kit';
import type { map132 } from './map132';

/** What he does until the player moves him, which he may after `locked` seconds. */
export interface Pastime {
  locked: number;
  steps: Action[];
}

/** Points of mood, and seconds of rest between two of them. */
const JOYS = {
  flower: { picture: '2d/map132/bloom', points: 17, rest: 1 },
  sandbag: { picture: '2d/map132/punch', points: 1, rest: 0.3 },
  toilet: { picture: '2d/map132/relief', points: 33, rest: 0.5 },
  finale: { picture: '2d/map132/relief', points: 10, rest: 0.5 },
};
const TOIL = -10;
const INSPIRED_WORK = 10;
const INSPIRED_WORDS = ['思路一下就通了！', '这才叫带薪如厕', '谁也别想叫我出去', '就是腿有点麻……'];
/** Where the icons begin to rise, beside his head. */
const ICON = { x: 50, y: 80 };
const POP_SOUND = 121;

/** Again and again an icon rises on one side of him, and has its effect when it has faded. */
function rising(hero: Node, path: string, side: 1 | -1, effect: Action, rest = 1): Action {
  return later(() => {
    const icon = hero.addChild(new Node('icon'));
    icon.addComponent(Sprite, { path });
    const start = put({ x: side * ICON.x, y: ICON.y, opacity: 255 });
    const rise = on(icon, start, all(moveBy(0.5, 0, 50), fadeOut(0.5).ease(cubicIn)));
    return ifStopped(forever(seq(rise, effect, delay(rest))), () => icon.destroy());
  });
}

function playHaoXQ({ nodeRole, nodeProgress }: map132, joy: keyof typeof JOYS): Action {
  const { picture, points, rest } = JOYS[joy];
  const cheer = call(() => nodeProgress.changeMood(points));
  return rising(nodeRole, picture, -1, seq(cheer, soundUntilWon(POP_SOUND)), rest);
}

function playHuaiXQ(level: map132): Action {
  const suffer = call(() => {
    if (level.nodeProgress.isMiserable) level.giveUp();
    else level.nodeProgress.changeMood(TOIL);
  });
  return rising(level.nodeRole, '2d/map132/gloom', -1, seq(soundUntilWon(POP_SOUND), suffer));
}

function playWorking({ nodeRole, nodeProgress }: map132, percent: number): Action {
  const work = call(() => nodeProgress.addWork(percent));
  return rising(nodeRole, '2d/map132/work', 1, work);
}

const hopOnto = (hero: Node, { x, y }: Node) =>
  seq(
    call(() => clearRolePhysic(hero)),
    on(hero, jumpTo(0.3, x, y, 50)),
  );

const sitOnToilet = ({ nodeRole: hero, nodeSeat }: map132) => [
  pose(hero, 'shafa_idle'),
  face(hero, 'left'),
  hopOnto(hero, nodeSeat),
];

export const lookAtFlower = (level: map132): Pastime => ({
  locked: 2.5,
  steps: [
    walkTo(level.nodeRole, level.nodeHua.x + 50, { seconds: 0.2 }),
    pose(level.nodeRole, 'zhuanshen01', 'idle2'),
    delay(0.3),
    playHaoXQ(level, 'flower'),
  ],
});

export function kickSandbag(level: map132): Pastime {
  const { nodeRole: hero, nodeBag: bag } = level;
  const swing = forever(seq(delay(0.16), rotateTo(0.08, 12), rotateTo(0.28, 0)));
  return {
    locked: 2,
    steps: [
      walkTo(hero, level.nodeShaDai.x - 25),
      face(hero, 'right'),
      pose(hero, 'timen'),
      meanwhile(ifStopped(on(bag, swing), () => (bag.angle = 0))),
      playHaoXQ(level, 'sandbag'),
    ],
  };
}

/** He gets next to nothing done. Once the desk has left its stool he works standing. */
export function workAtDesk(level: map132, bSeated: boolean): Pastime {
  const { nodeRole: hero, nodeRolePos1: stool, nodeFurniture1: desk } = level;
  const step = (getHost().random() + 0.01) / 3;
  return {
    locked: 2.4,
    steps: [
      pose(hero, 'idle2'),
      bSeated ? hopOnto(hero, stool) : on(hero, jumpTo(0.3, desk.node.x - 30, hero.y, 0)),
      delay(0.1),
      meanwhile(playHuaiXQ(level)),
      delay(0.3),
      playWorking(level, step),
    ],
  };
}

export const useToilet = (level: map132): Pastime => ({
  locked: 2.3,
  steps: [
    ...sitOnToilet(level),
    meanwhile(playHaoXQ(level, 'toilet')),
    delay(1),
    call(() => remark(level.nodeRole, '要是能在这儿\n办公就好了……')),
  ],
});

export const workOnToilet = (level: map132): Pastime => ({
  locked: Infinity,
  steps: [
    ...sitOnToilet(level),
    meanwhile(playHaoXQ(level, 'finale')),
    delay(0.5),
    meanwhile(say(level.nodeRole, INSPIRED_WORDS, { hold: 3, at: { x: 0, y: 150 } })),
    playWorking(level, INSPIRED_WORK),
  ],
});
