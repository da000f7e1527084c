import {
  all,
  backOut,
  delay,
  fadeOut,
  fadeTo,
  jumpTo,
  meanwhile,
  moveTo,
  type Node,
  on,
  scaleTo,
  seq,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { appear, changeLook, cutScene, popOut, thinkBack } from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { mgrSound } from '@/shell/sound/mgrSound';

const STONE_SOUND = 170;
/** From whose top the bird flies up when the hero touches it, and where it sits down next. */
const NEXT_PERCH: Record<string, string> = { box: 'groudHide', groudHide: 'CC_nodeDoorEnd' };

/** Who walks over the bridge in the end: seconds for that, and how much is to be seen of him. */
const CAMEL = { seconds: 2.6, opacity: 235 };

/** 虽然看不见，但是确实有 The bridge that one sees is a mirage. The stones that nobody sees are real: a bird sits on them. */
export class map016 extends mapBase {
  nodeBird = bind();
  nodeCamel = bind();
  nodeCoin = bind();
  nodeMirage = bind();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._showFound();
    thinkBack(this, '看得见的桥……\n反而没有？');
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgBumped,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgTouched,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgMirage,
    });
  }

  /** Stones that were found in an attempt before this one are in sight from the start. */
  private _showFound(): void {
    for (const name of this._found) {
      const stone = this.find(name)!;
      changeLook(stone);
      const { x, y } = perchOn(this._nextPerch(stone));
      this.nodeBird.setPosition(x, y);
    }
  }

  private get _found(): readonly string[] {
    return (sceneOf(this).context.kept as string[] | undefined) ?? [];
  }

  onMsgBumped(payload: TriggerPayload | undefined): void {
    const { nodeCoin } = this;
    const vanish = seq(delay(0.2), fadeOut(0.3));
    popOut(blockOf(payload), nodeCoin, { done: () => void nodeCoin.runAction(vanish) });
  }

  onMsgTouched(payload: TriggerPayload | undefined): void {
    const block = blockOf(payload);
    if (this._found.includes(block.name)) return;
    sceneOf(this).context.kept = [...this._found, block.name];
    changeLook(block);
    const look = block.getChildByName('spr2')!;
    look.scale = 0.6;
    look.runAction(scaleTo(0.3, 1).ease(backOut));
    mgrSound.play(STONE_SOUND);
    const { x, y } = perchOn(this._nextPerch(block));
    this.nodeBird.stopAllActions();
    this.nodeBird.runAction(jumpTo(0.7, x, y, 40));
  }

  private _nextPerch(stone: Node): Node {
    return this.find(NEXT_PERCH[stone.name])!;
  }

  /** It was never there. */
  onMsgMirage(): void {
    this.nodeMirage.runAction(fadeOut(0.4));
  }

  /** The bridge bears somebody, after all: a mirage. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeCamel: camel, nodeMirage: bridge } = this;
    camel.opacity = 0;
    cutScene(
      this,
      delay(0.6),
      appear(camel),
      meanwhile(on(camel, fadeTo(0.4, CAMEL.opacity))),
      on(camel, moveTo(CAMEL.seconds, bridge.x, camel.y), delay(0.5)),
      all(on(camel, fadeOut(0.6)), on(bridge, fadeOut(0.6))),
    );
  }
}

const blockOf = (payload: TriggerPayload | undefined): Node => payload!.selfCollider!.node;

const perchOn = ({ x, y, anchorY, height }: Node) => ({ x, y: y + (1 - anchorY) * height - 2 });
