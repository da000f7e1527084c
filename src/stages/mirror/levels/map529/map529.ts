import { all, jumpTo, type Node, scaleTo } from '@/engine';
import { bind, registerTouchHandler, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameKey } from '@/level/components/GameKey';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GROUND_Y, onTap, remark, startOver, TRIED, wobble } from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { addCopy } from '@/stages/mirror/kit';

/** Of the crate that it came out of. */
const SHRINK = 0.9;
const KNOCK_SOUND = 106;
/** What a crate says to a knock. */
const LIES = { first: '钥匙？\n就在我里头！', next: '刚才那个骗你，\n我才是真的！' };
/** Broken crates after which he sees that there is no end, and after which they no longer lift him to the title. */
const BROKEN = { many: 3, tooMany: 25 };

/** 钥匙在箱子里！ These crates hold crates without end. The key is where the title says: in the word. */
export class map529 extends mapBase {
  nodeBox = bind();
  nodeBoxBad = bind();
  nodeBoxKey = bind(GameBoxFall);
  nodeKey = bind(GameKey);
  nodeTraces = bind();
  nodeLabelDesc = bind();

  private _broken = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._addCrate(this.nodeBox.x, GROUND_Y, 1);
    registerTouchHandler(this.nodeBoxKey.node, ({ name }) => name === 'began' && this._knock());
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
    });
  }

  /** The crate isn't seen, so the title answers the finger. */
  private _knock(): void {
    wobble(this.nodeLabelDesc, KNOCK_SOUND);
    this.nodeBoxKey.node.emit(TRIED);
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    if (boxRef === this.nodeBoxKey) this._freeKey();
    else this._unwrap(boxRef.node);
  }

  private _addCrate(x: number, y: number, scale: number): Node {
    const crate = addCopy(this.nodeBox, { x, y, scale });
    onTap(crate, () => remark(crate, this._broken ? LIES.next : LIES.first));
    return crate;
  }

  private _unwrap({ x, y, scale }: Node): void {
    const aside = Tools.random(1, 50) * Tools.randomArr([-1, 1])!;
    addCopy(this.nodeBoxBad, { x, y: GROUND_Y, scale });
    const crate = this._addCrate(x + aside, y, SHRINK * scale);
    const picture = crate.getChildByName('nodeSprite')!;
    picture.x = -aside;
    picture.scale = 0;
    picture.runAction(all(jumpTo(0.3, 0, 0, 50), scaleTo(0.3, 1)));
    this._broken++;
    if (this._broken === BROKEN.many) remark(this.nodeRole, '怎么还是箱子？！');
    if (this._broken === BROKEN.tooMany) remark(this.nodeRole, startOver('小得找不着了……重来吧'));
  }

  /** The hero has touched what nobody sees. */
  onMsgGameMap1(): void {
    const { node: crate } = this.nodeBoxKey;
    if (crate.opacity > 0 || !mgrGame.isAtBottom(crate, this.nodeRole)) return;
    crate.opacity = 255;
    this.nodeBoxKey.doBroken();
  }

  private _freeKey(): void {
    const { node: key } = this.nodeKey;
    const { x, y } = this.nodeBoxKey.node;
    this.nodeTraces.active = false;
    key.setPosition(x, y + key.height / 2);
    key.active = true;
    this.nodeKey.doTake();
  }
}
