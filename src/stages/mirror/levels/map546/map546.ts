import { call, delay, Label, moveBy, type Node, on, RigidBody, tweenTo } from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  cutScene,
  dragAndDrop,
  freeHero,
  GROUND_Y,
  onLetGo,
  overlaps,
  puff,
  remark,
  setBodily,
  sound,
  wobble,
} from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { boing } from '@/sets/sky';
import { addCopy } from '@/stages/mirror/kit';
import { Brittle } from './Brick';

/** px/s */
const THROW = { x: 400, y: 1200 };
/** The camera goes down by a screen while the hero is below that height; when he is `thrown` out it hurries ahead. */
const CAVE = { below: -300, thrown: -510, camera: -768, seconds: 0.3 };
/** Pixels of a brick's height, by which the label also sags under it; and how many it takes to break it. */
const BRICK = { height: 30, tooMany: 3, coolDown: 1 };
const BOUNDS = { left: -480, right: 480, bottom: GROUND_Y + 16, top: 360 };
const SOUND = { spring: 141, crack: 242, brick: 108 };

/** 真天无绝人之路2. The high road is gone; the way leads down, onto spikes. Three bricks break the label off, and it covers them. */
export class map546 extends HudLevel {
  labelPanel = bind(Label);
  nodeBad = bindSeries();
  nodeBox = bind();
  nodeLayer = bind();
  nodeLvPanel = bind();
  nodeShaft = bind();
  nodeSpring = bind();
  nodeTrigger2 = bind();
  nodeZhuanKuai = bind();

  private brickCount = 0;
  private _bBoxTouched = false;
  private _bCameraMovedDown = false;
  private _bThrown = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelPanel.text = this.labelLv!.text;
    onLetGo(this.nodeBox, () => this.onTouchBox());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this._role) return;
    // It hangs over the shaft, not in the corner of a window that changes its shape.
    this.nodeLv!.x = this.nodeShaft.x;
    const rim = this._bThrown ? CAVE.thrown : CAVE.below;
    if (this.nodeRole.y < rim !== this._bCameraMovedDown) this._swingCamera();
    const brick = this.nodeLayer.children.find((each) => this._liesOnLabel(each));
    if (brick) this._stack(brick);
  }

  // --- bricks

  onTouchBox(): void {
    if (this._bBoxTouched) return;
    const { position } = this.nodeBox;
    const brick = addCopy(this.nodeZhuanKuai, { name: 'brick', position }, this.nodeLayer);
    this._bBoxTouched = true;
    brick.getComponent(RigidBody)!.linearVelocity = { x: Tools.random(-100, 60), y: 200 };
    dragAndDrop(brick, { bounds: BOUNDS, miss: 'stay' });
    wobble(this.nodeBox, SOUND.brick);
    cutScene(
      this,
      delay(BRICK.coolDown),
      call(() => void (this._bBoxTouched = false)),
    );
  }

  private _liesOnLabel(brick: Node): boolean {
    const { bWhole, isHeld } = brick.getComponent(Brittle)!;
    return (
      bWhole && !isHeld && this.brickCount < BRICK.tooMany && overlaps(brick, this.nodeTrigger2)
    );
  }

  private _stack(brick: Node): void {
    const label = this.nodeLv!;
    const count = ++this.brickCount;
    const sag = Math.min(BRICK.height, label.y - GROUND_Y - label.height / 2);
    brick.getComponent(Brittle)!.settle();
    setBodily(brick, false);
    brick.moveInto(label);
    this.nodeTrigger2.height += BRICK.height;
    cutScene(
      this,
      on(
        brick,
        tweenTo(0.15, {
          x: count % 2 ? -6 : 6,
          y: label.height / 2 + (count - 0.5) * BRICK.height,
        }),
      ),
      sound(SOUND.crack),
      on(label, moveBy(0.15, 0, -sag)),
      call(() => {
        if (count < BRICK.tooMany) this.nodeBad[count - 1].active = true;
        else this._breakLoose();
      }),
    );
  }

  private _breakLoose(): void {
    const { nodeLvPanel: panel } = this;
    const label = this.nodeLv!;
    panel.setPosition(label.x, label.y - (panel.height - label.height) / 2);
    panel.active = true;
    label.active = false;
    puff(label, label.worldPosition, null, 1.4);
    remark(this.nodeRole, '掉下去了……正好垫脚');
  }

  // --- down and up again

  private _swingCamera(): void {
    const bDown = (this._bCameraMovedDown = !this._bCameraMovedDown);
    const swing = on(this.getCameraNode(), tweenTo(CAVE.seconds, { y: bDown ? CAVE.camera : 0 }));
    if (!bDown) {
      cutScene(this, swing);
      return;
    }
    this.disableRoleMove();
    if (!this.nodeLvPanel.active) remark(this.nodeRole, '缺块垫脚的！', 2);
    cutScene(this, swing, freeHero());
  }

  /** The spring throws him, and above the far bank the trigger catches him. */
  onMsgGameMap1(payload?: TriggerPayload): void {
    if (payload?.selfCollider?.node === this.nodeSpring) this._throw();
    else if (this._bThrown) this._catch();
  }

  private _throw(): void {
    const { nodeSpring: spring, nodeRole: hero } = this;
    if (this._bThrown) return;
    this._bThrown = true;
    this.disableRoleMove();
    cutScene(
      this,
      call(() => {
        // From its middle, so that he always flies the same way.
        hero.setPosition(spring.x, spring.y + 10);
        this._role.face(1);
        this._role.takeOff(THROW);
      }),
      sound(SOUND.spring),
      boing(spring),
    );
  }

  private _catch(): void {
    this._bThrown = false;
    this.enableRoleMove();
    this._role.setSpeed({ x: 0, y: 0 });
  }
}
