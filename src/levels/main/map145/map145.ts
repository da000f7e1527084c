import {
  type Action,
  BoxCollider,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  moveTo,
  on,
  quadIn,
  RigidBody,
  rotateTo,
  seq,
  tweenBy,
  tweenTo,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { appear, cutScene, dragAndDrop, hit, remark, sound, vanish } from '@/level/kit';
import { GORGE } from './layout';
import { RiddenCloud } from './RiddenCloud';

const SOUND = { blow: 172, crack: 242, glue: 182, drain: 261, grow: 113 };
/** Pixels by which the sea sinks, and the height to which the lotus grows. */
const EBB = 300;
const LOTUS_TOP = -100;

/**
 * 断桥危险！ The bridge falls, glued or not. Glued waves carry him, and so does a lotus on the bed of the drained sea,
 * once it has had rain.
 */
export class map145 extends mapBase {
  nodeBridge = bind();
  nodeDoorEnd = bind();
  nodeBridgeSprite = bind();
  nodeBridgeBroken = bind();
  nodeBridgeFix = bind();
  nodeWaterRoot = bind();
  nodeSharks = bind();
  nodeWaterCenter = bind();
  nodeWaterFreeze = bind();
  nodeFins = bind();
  nodeWave1 = bind();
  nodeBreakGround = bind();
  nodeGroudUp = bind();
  nodeBud = bind();
  nodeCloud = bind(RiddenCloud);
  nodeMonsterBed = bind();
  nodeHammer = bind();
  nodeGlue = bind();

  _bWaterDown = false;
  _bHammerAction = false;
  private _bBridgeDown = false;

  private get _isLiquid(): boolean {
    return !this.nodeWaterFreeze.active;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._offerHammer();
    this._offerGlue();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.water]]: this.onMsgGameWater,
    });
  }

  // --- the hammer

  private _offerHammer(): void {
    const { nodeHammer: hammer, nodeCloud: cloud } = this;
    const { x, y } = hammer;
    const strike = (...blow: Action[]) => {
      this._bHammerAction = true;
      cutScene(
        this,
        on(hammer, rotateTo(0.2, -50), rotateTo(0.1, 70).ease(quadIn)),
        hit(hammer, { sound: SOUND.blow, x: -30 }),
        on(hammer, rotateTo(0.2, 0)),
        meanwhile(...blow),
        delay(0.3),
        on(hammer, moveTo(0.3, x, y)),
        call(() => (this._bHammerAction = false)),
      );
    };
    dragAndDrop(hammer, {
      when: () => !this._bHammerAction,
      targets: [
        { at: this.nodeBreakGround, again: true, onDrop: () => strike(...this._breakGround()) },
        {
          at: cloud.node,
          when: () => !cloud._bMonsterDead,
          again: true,
          onDrop: () => strike(...this._knockRiderOff()),
        },
      ],
    });
  }

  private _breakGround(): Action[] {
    const { nodeBreakGround: stones } = this;
    const drain = () => {
      if (this._isLiquid && !this._bWaterDown) this.doWaterDown();
    };
    return [on(stones, fadeOut(0.3)), vanish(stones), call(drain)];
  }

  private _knockRiderOff(): Action[] {
    const { nodeCloud: cloud } = this;
    cloud.holdStill();
    const free = () =>
      cloud.setFree(
        this.nodeWaterCenter,
        () => this._isLiquid,
        () => this.doWaterDown(),
      );
    return [cloud.doMonsterDead(this.nodeMonsterBed), call(free)];
  }

  // --- the glue

  private _offerGlue(): void {
    const { nodeGlue: glue } = this;
    const { x, y } = glue;
    const squeeze = (...steps: Action[]) =>
      cutScene(this, sound(SOUND.glue), ...steps, on(glue, moveTo(0.3, x, y)));
    dragAndDrop(glue, {
      when: () => glue.x === x && glue.y === y,
      targets: [
        {
          at: this.nodeWaterCenter,
          when: () => this._isLiquid,
          again: true,
          onDrop: () => squeeze(...this._fillWithGlue()),
        },
        {
          at: this.nodeBridge,
          when: () => !this._bBridgeDown,
          again: true,
          onDrop: () => squeeze(appear(this.nodeBridgeFix)),
        },
      ],
    });
  }

  /** Also where the sea has run off: the glue swells, and lifts him from the bed. */
  private _fillWithGlue(): Action[] {
    const hero = this.nodeRole;
    this.nodeFins.active = !this._bWaterDown;
    const lift = hero.y < GORGE.sea ? [on(hero, tweenTo(0.2, { y: GORGE.sea + 4 }))] : [];
    return [appear(this.nodeWaterFreeze), vanish(this.nodeWaterRoot), ...lift];
  }

  // --- the sea and the bridge

  doWaterDown(): void {
    this._bWaterDown = true;
    this.nodeSharks.runAction(fadeOut(0.3));
    cutScene(this, sound(SOUND.drain), on(this.nodeWaterRoot, tweenBy(0.5, { y: -EBB })));
  }

  /** He has stepped onto the bridge. */
  onMsgGameMap1(): void {
    const { nodeBridge: bridge, nodeRole: hero } = this;
    const bGlued = this.nodeBridgeFix.active;
    this._bBridgeDown = true;
    // He stands until an arrow is pressed anew.
    this.controls.releaseAll();
    if (bGlued) remark(hero, '桥粘牢了，\n绳子烂断了！');
    else {
      this.nodeBridgeBroken.runAction(fadeIn(0.3));
      this.nodeBridgeSprite.runAction(fadeOut(0.3));
    }
    const giveWay = () => {
      bridge.removeComponent(BoxCollider);
      bridge.getComponent(RigidBody)!.type = 'dynamic';
      // Nobody jumps off planks that are falling.
      this._role.spendJump();
    };
    cutScene(this, sound(SOUND.crack), call(giveWay), delay(2), vanish(bridge));
  }

  /** Rain has reached the lotus. */
  onMsgGameWater(): void {
    if (this.nodeWave1.active) return;
    const { nodeGroudUp: leaf } = this;
    this.nodeWave1.active = leaf.active = true;
    this.nodeBud.active = false;
    leaf.runAction(seq(sound(SOUND.grow), tweenTo(1, { y: LOTUS_TOP })));
  }
}
