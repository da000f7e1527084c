import { call, delay, Label, type Node, RigidBody, until } from '@/engine';
import { bind, CustomTween, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoorEnd } from '@/level/components/GameDoorEnd';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  freeze,
  GROUND_Y,
  HeadButt,
  makeJunk,
  remark,
  say,
  startOver,
  vanish,
  wobble,
} from '@/level/kit';
import { mgrSound } from '@/shell/sound/mgrSound';

const THUD_SOUND = 130;
/** Degrees a second with which the sign comes loose, by the nail that is left. */
const SPIN: Record<string, number> = {
  CC_nodeNailLeft: 360,
  CC_nodeNailRight: -360,
  CC_nodeNailTop: 0,
  CC_nodeNailBottom: 720,
};

/** 福还没到. Luck has come (到) when its sign hangs upside down (倒): from the lowest nail alone, after a good jolt. */
export class map053 extends mapBase {
  labelDesc = bind(Label);
  nodeBoxs = bind();
  nodeBoxItems = bind();
  nodeFu = bind(RigidBody);
  nodeNails = bind();
  nodeNailBottom = bind();
  nodeDoorFalse = bind();
  nodeDoorEnd = bind(GameDoorEnd);

  private _boxes: HeadButt[] = [];

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._boxes = this.nodeBoxs.getComponentsInChildren(HeadButt);
    for (const box of this._boxes) box.onBroken = () => this._spill(box);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.bodyFall]]: this.onMsgGameBodyFall });
    const sign = this.nodeFu.node;
    cutScene(
      this,
      until(() => sign.y <= GROUND_Y + sign.height / 2 && this.nails.length === 0),
      call(() => freeze(sign)),
    );
  }

  /** That still hold the sign. */
  get nails(): Node[] {
    return this.nodeNails.children.filter((nail) => nail.active);
  }

  private _spill(box: HeadButt): void {
    box.springOut(makeJunk(this.nodeBoxItems));
    remark(this.nodeRole, '福不在箱子里');
  }

  override jump(): void {
    super.jump();
    for (const box of this._boxes) box.tryButt(this.nodeRole);
  }

  onMsgGameBodyFall(): void {
    mgrSound.play(THUD_SOUND);
    CustomTween.shake1(this.getCameraNode(), 0.02);
    const [nail, another] = this.nails;
    if (another) {
      wobble(this.nodeFu.node, null);
      remark(this.nodeRole, '震是震了，\n可它钉得牢');
      return;
    }
    this.nodeFu.gravityScale = 1;
    if (nail) this.nodeFu.angularVelocity = SPIN[nail.name];
    if (nail === this.nodeNailBottom) this._bringLuck();
    else cutScene(this, delay(1), say(this.nodeRole, startOver('没倒过来，重来吧'), { hold: 2 }));
  }

  private _bringLuck(): void {
    Tools.unregisterTouchHandler(this.nodeNailBottom);
    cutScene(
      this,
      delay(1),
      vanish(this.nodeDoorFalse),
      appear(this.nodeDoorEnd.node),
      call(() => this.nodeDoorEnd.doOpen()),
      call(() => void (this.labelDesc.text = '福到了')),
    );
  }
}
