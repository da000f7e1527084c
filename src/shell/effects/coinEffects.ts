import {
  all,
  assets,
  bezierTo,
  call,
  delay,
  destroySelf,
  fadeOut,
  instantiate,
  jumpBy,
  jumpTo,
  moveTo,
  Node,
  put,
  repeat,
  Sprite,
  scaleTo,
  seq,
  type Vec2,
} from '@/engine';
import { Const, MsgHandler, Tools } from '@/framework';
import { above } from '../above';
import { getRoot } from '../frame/sceneTree';
import { frameAspect, screen } from '../frame/screen';
import { mgrCfg } from '../tables/mgrCfg';
import { playAnimNodeOnce, playParticleOnce } from './oneShots';

declare module '@/framework' {
  interface Messages {
    /** A flying coin has reached the counter; once for each. */
    MSG_GOLD_FLY_END: undefined;
    MSG_DIAMOND_FLY_END: undefined;
  }
}

const ICON_SIZE = 36;

/** Where the hub counts each kind of money, and what flies there. */
const MONEY: Record<number, { counter: string; trail: string; message: string }> = {
  [Const.ITEM_ID_GOLD]: {
    counter: 'vHubScene.nodeGoldIcon',
    trail: 'ruv_jinbi_trail',
    message: 'MSG_GOLD_FLY_END',
  },
  [Const.ITEM_ID_DIAMONDS]: {
    counter: 'vHubScene.nodeDiamondsIcon',
    trail: 'ruv_zuanshi_trail',
    message: 'MSG_DIAMOND_FLY_END',
  },
};

const bus = new MsgHandler();

/** Coins jump out of a place, hop once and fly to their counter. Places are points of the world. */
export function showCoinGetEffect(
  itemId: number = Const.ITEM_ID_GOLD,
  start?: Vec2 | null,
  count = 0,
  parent: Node = getRoot(),
  end?: Vec2 | null,
): void {
  const from = start ? parent.convertToNodeSpaceAR(start) : { x: 0, y: 0 };
  const to = end ? parent.convertToNodeSpaceAR(end) : counterOf(itemId, parent, { x: 0, y: -50 });
  const coins = count > 0 ? count : Math.ceil(5 * Tools.random()) + 5;
  for (let i = 0; i < coins; i++) {
    const side = i % 2 ? -1 : 1;
    const landing = {
      x: from.x + side * Tools.random(60, 200),
      y: from.y + Tools.random(-30, 80),
    };
    fly(addCoin(itemId, parent, from), from, landing, to, MONEY[itemId]?.message);
  }
}

/** One trail of light flies to the counter, which sparkles. `end` is a point of the parent. */
export function showCoinGetEffect1(
  itemId: number,
  start?: Vec2 | null,
  end?: Vec2 | null,
  parent: Node = getRoot(),
  onArrival?: () => void,
): void {
  const holder = new Node('trail');
  if (start) holder.position = parent.convertToNodeSpaceAR(start);
  parent.addChild(holder);
  const trail = MONEY[itemId]?.trail ?? MONEY[Const.ITEM_ID_GOLD].trail;
  assets.load(`2d/anim_node/${trail}/${trail}`, 'prefab', (_error, prefab) => {
    if (prefab && holder.isValid) holder.addChild(instantiate(prefab));
  });
  const to = counterOf(itemId, parent, end ?? { x: -240, y: 50 }, !end);
  const arrive = () => {
    onArrival?.();
    const { x, y } = parent.convertToWorldSpaceAR(to);
    playAnimNodeOnce('ruv_jinbi_boom', x, y);
  };
  holder.runAction(seq(moveTo(0.7, to.x, to.y), call(arrive), fadeOut(0.4), destroySelf()));
}

function addCoin(itemId: number, parent: Node, at: Vec2): Node {
  const coin = parent.addChild(new Node('coin'));
  coin.setPosition(at.x, at.y);
  coin.setContentSize(ICON_SIZE, ICON_SIZE);
  const path = mgrCfg.get_from_item_template_db(itemId)?.icon ?? '';
  coin.addComponent(Sprite, { sizeMode: 'custom', path });
  const { x, y } = coin.worldPosition;
  playParticleOnce('xingguanglizi', x, y, 0.2, coin);
  return coin;
}

function fly(coin: Node, from: Vec2, landing: Vec2, to: Vec2, message?: string): void {
  const bend = 2 * Tools.random() - 1;
  const arc = bezierTo(
    0.8,
    landing.x,
    landing.y,
    from.x / 2 + 200 * bend,
    (from.y + to.y) / 2 + 100 * bend,
    to.x,
    to.y,
  );
  const jumpOut = jumpTo(0.4, landing.x, landing.y, Tools.random(40, 70));
  coin.runAction(
    seq(
      all(jumpOut, repeat(2, squash(0.1, 0.2, 1.2))),
      put({ anchorY: 0 }),
      all(jumpBy(0.3, 0, 0, 25), squash(0.15, 0.7, 1.3)),
      delay(0.8 * Tools.random()),
      all(arc, repeat(4, spin()), seq(delay(0.6), fadeOut(0.2))),
      call(() => message && bus.sendMsg(message)),
      destroySelf(),
    ),
  );
}

const squash = (seconds: number, x: number, y: number) =>
  seq(scaleTo(seconds, x, y), scaleTo(seconds, 1));

/** A coin seen from its edge, then from its face. */
const spin = () => seq(scaleTo(0.1, 0.12, 1.56), scaleTo(0.1, 1.2));

/**
 * The hub's counter while it is on the screen, else a place near the upper edge.
 * @param otherwise counted from the upper edge when `bFromTop`
 */
function counterOf(itemId: number, parent: Node, otherwise: Vec2, bFromTop = true): Vec2 {
  const counter = above.guide.getGuideNode(MONEY[itemId]?.counter ?? '');
  if (counter) return parent.convertToNodeSpaceAR(counter.worldPosition);
  if (!bFromTop) return otherwise;
  const stretch = frameAspect() < 0.5 ? 2 : 1;
  return { x: otherwise.x, y: screen.height / 2 + stretch * otherwise.y };
}
