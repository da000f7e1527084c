import { all, delay, later, moveBy, Node, on } from '@/engine';
import { bind, bindSeries, type EventTouchEx, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  cutScene,
  fling,
  hit,
  lose,
  overlaps,
  say,
  setBodily,
  sound,
  startOver,
  turnTo,
  warn,
  wobble,
} from '@/level/kit';
import { LONGEST, PACKET_BELOW, SHORTEST } from './post';

const ROLL_SOUND = 145;
/** Each rolls so many pixels, in the time that a screen and his own width take at so many px/s. */
const RACE = { way: 2048, screen: 1280, speed: 600 };

/** 毛孩子串门. At his first step the neighbours' children come, and take any red packet that they can reach. */
export class map057 extends mapBase {
  nodeWarning = bind();
  nodeMonster = bindSeries();
  nodeBtn = bind(Node, this.touchBtn);
  nodeStem = bind();
  nodeTray = bind();
  nodeRedPacket = bind(GameKey);

  private _thief: Node | undefined;
  private _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    turnTo(this.nodeRole, -1);
    // Who pulls at the packet means the post under it.
    registerTouchHandler(this.nodeRedPacket.node, this.touchBtn, this);
    this.controls.onFirstMove(() => this.tryPlayBegin());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (this._thief) this.updateRedPacket(this._thief);
    else this.checkMonster();
  }

  // --- the post

  touchBtn(event: EventTouchEx): void {
    const post = this.nodeBtn;
    if (event.isClick()) wobble(post);
    if (event.name !== 'moved') return;
    const height = Tools.clampf(post.height + event.getDelta().y, SHORTEST, LONGEST);
    post.height = this.nodeStem.height = this.nodeTray.y = height;
    if (!this._thief && !this.nodeRedPacket.bTake)
      this.nodeRedPacket.node.y = height - PACKET_BELOW;
  }

  // --- the children

  tryPlayBegin(): void {
    const { way, screen, speed } = RACE;
    const roll = (child: Node) => on(child, moveBy((screen + child.width) / speed, way, 0));
    cutScene(
      this,
      sound(ROLL_SOUND),
      warn(this.nodeWarning, { hold: 0.2 }),
      all(...this.nodeMonster.map(roll)),
    );
  }

  checkMonster(): void {
    const { node: packet, bTake } = this.nodeRedPacket;
    if (bTake) return;
    this._thief = this.nodeMonster.find((child) => overlaps(child, packet));
    if (!this._thief) return;
    setBodily(packet, false);
    cutScene(
      this,
      delay(1.6),
      later(
        () =>
          !this._bEnd &&
          say(this.nodeRole, ['我的红包！', startOver('放得太矮了，重来吧')], { stays: true }),
      ),
    );
  }

  updateRedPacket(thief: Node): void {
    const packet = this.nodeRedPacket.node;
    packet.x = Math.max(packet.x, thief.x);
  }

  /** One of them has run into the hero. */
  onMsgGameMap1(): void {
    if (this._bEnd) return;
    this._bEnd = true;
    cutScene(this, hit(this.nodeRole), fling(this.nodeRole, { to: 'right' }), lose(0.8));
  }
}
