import {
  type Action,
  call,
  hide,
  meanwhile,
  moveBy,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { appear, pose, vanish } from '@/level/kit';

/** Where he is seen sweating, from his feet. */
const BROW = { x: 20, y: 70 };

/** A place to hide in: what it does when he comes and goes, how he gets in, and how he is found. */
export interface Hideout {
  at: Node;
  enter?: () => void;
  leave?: () => void;
  getIn: Action[];
  onFind: Action[];
}

/** The four places of the room in which she looks first. */
export function hideoutsOf(room: Node, hero: Node): Hideout[] {
  const part = (name: string) => room.find(`CC_node${name}`)!;
  const [box, bed, can, pool] = ['Box', 'Bed', 'Trashcan', 'Pool'].map(part);
  const sweat = part('Sweat');

  const climb = (place: Node, height: number, seconds: number) =>
    on(hero, moveTo(seconds, place.x, place.y + height));
  const put = (thing: Node, parent: Node, { x, y } = { x: 0, y: 0 }) =>
    call(() => {
      thing.parent = parent;
      thing.setPosition(x, y);
    });
  const onSweat = () => on(sweat, scaleTo(0.5, 1), hide());
  const comesUp = () =>
    meanwhile(seq(on(hero, moveBy(0.5, 0, 40)), put(sweat, hero, BROW), onSweat()));
  const openBox = (bOpen: boolean) => () => {
    part('BoxOpen').active = bOpen;
  };
  const openCan = (bOpen: boolean) => () => {
    part('TrashUp').active = bOpen;
    part('TrashDown').active = !bOpen;
  };

  return [
    {
      at: box,
      enter: openBox(true),
      leave: openBox(false),
      getIn: [climb(box, 50, 0.1), vanish(part('BoxOpen'), hero)],
      onFind: [appear(part('BoxOpen'), part('BoxRole')), meanwhile(onSweat())],
    },
    {
      at: bed,
      getIn: [climb(bed, 40, 0.2), put(hero, part('BedRoot')), appear(part('Sleep'))],
      onFind: [vanish(part('Sleep')), comesUp()],
    },
    {
      at: can,
      enter: openCan(true),
      leave: openCan(false),
      getIn: [climb(can, 30, 0.2), put(hero, part('Tong')), vanish(hero), call(openCan(false))],
      onFind: [appear(hero), pose(hero, 'jin_lajitong'), call(openCan(true))],
    },
    {
      at: pool,
      getIn: [
        climb(pool, 50, 0.2),
        call(() => hero.moveInto(part('PoolRoot'))),
        on(hero, moveBy(0.3, 0, -50)),
      ],
      onFind: [comesUp()],
    },
  ];
}
