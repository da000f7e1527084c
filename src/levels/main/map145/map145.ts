import {
  type Action,
  BoxCollider,
  call,
  delay,
  fadeIn,
  fadeOut,
  meanwhile,
  moveTo,
  type Node,
  on,
  quadIn,
  RigidBody,
  rotateTo,
  seq,
  tweenBy,
  tweenTo,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  dragAndDrop,
  freeHero,
  hit,
  hush,
  lastWord,
  lockHero,
  overlaps,
  remark,
  sound,
  TRIED,
  vanish,
  wobble,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { GORGE } from './layout';
import { RiddenCloud } from './RiddenCloud';

const SOUND = { blow: 172, crack: 242, glue: 182, drain: 261, grow: 113 };
/** Pixels by which the sea sinks, and the height to which the lotus grows. */
const EBB = 300;
const LOTUS_TOP = -100;

/** On the card of the win: of the sharks, if they have been glued in, of who has lost his cloud, or else of the door. */
const LAST_WORD = {
  sharks: '谁倒的胶水？\n嘴张不开了！',
  rider: '还我的云！\n你把它弄哭了',
  door: '桥都没了，\n还危险个啥！',
};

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
  nodeMoorings = bind();
  nodeWaterRoot = bind();
  nodeSharks = bind();
  nodeWaterCenter = bind();
  nodeOverWater = bind();
  nodeOverBud = bind();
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
  /** The lotus has said so. */
  private _bThirsty = false;

  private get _isLiquid(): boolean {
    return !this.nodeWaterFreeze.active;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._offerHammer();
    this._offerGlue();
    this.nodeBud.on(TRIED, () => this._bWaterDown && this._askForRain());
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
      onTap: () => remark(this.nodeRole, '这锤子，\n看什么都像钉子'),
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
      onMiss: () => this._protest(hammer),
    });
  }

  /** Those whom the hammer can't help: the shark next to it, or the bridge, for which he speaks. */
  private _protest(hammer: Node): void {
    const { nodeSharks: sharks, nodeBridge: bridge, nodeRole: hero } = this;
    const bitten = sharks.children.find((shark) => overlaps(hammer, shark));
    if (bitten && !this._bWaterDown && this._isLiquid) remark(bitten, '铁的？硌牙！');
    else if (bridge.active && overlaps(hammer, bridge)) remark(hero, '别砸！它快散架了');
  }

  private _breakGround(): Action[] {
    const { nodeBreakGround: stones } = this;
    return [on(stones, fadeOut(0.3)), vanish(stones), call(() => this.doWaterDown())];
  }

  private _knockRiderOff(): Action[] {
    const { nodeCloud: cloud } = this;
    cloud.holdStill();
    const free = () =>
      cloud.setFree({
        targets: [
          { at: this.nodeOverWater, when: () => this._isLiquid },
          { at: this.nodeOverBud, when: () => this._isLiquid && this._bWaterDown },
        ],
        soaked: () => this.doWaterDown(),
        missed: () =>
          remark(cloud.node, this._isLiquid ? '放低点，\n我够不着水！' : '胶水我可喝不动'),
      });
    return [cloud.doMonsterDead(this.nodeMonsterBed), call(free)];
  }

  // --- the glue

  private _offerGlue(): void {
    const { nodeGlue: glue } = this;
    const { x, y } = glue;
    const squeeze = (...steps: Action[]) =>
      cutScene(this, sound(SOUND.glue), ...steps, on(glue, moveTo(0.3, x, y)));
    dragAndDrop(glue, {
      onTap: () => remark(this.nodeRole, '这么大一瓶，\n补座桥绰绰有余'),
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
      onMiss: () => {
        const { nodeCloud: cloud } = this;
        if (!cloud._bMonsterDead && overlaps(glue, cloud.node)) remark(cloud.rider, '别粘我的毛！');
      },
    });
  }

  /** Also where the sea has run off: the glue swells, and lifts him from the bed. */
  private _fillWithGlue(): Action[] {
    const { nodeRole: hero, nodeBud: bud } = this;
    this.nodeFins.active = !this._bWaterDown;
    hush(bud);
    const lift = hero.y < GORGE.sea ? [on(hero, tweenTo(0.2, { y: GORGE.sea + 4 }))] : [];
    return [appear(this.nodeWaterFreeze), vanish(this.nodeWaterRoot), ...lift];
  }

  // --- the sea and the bridge

  doWaterDown(): void {
    if (this._bWaterDown || !this._isLiquid) return;
    const { nodeRole: hero } = this;
    this._bWaterDown = true;
    this.nodeSharks.runAction(fadeOut(0.3));
    cutScene(
      this,
      sound(SOUND.drain),
      on(this.nodeWaterRoot, tweenBy(0.5, { y: -EBB })),
      until(() => hero.y < GORGE.bed + 5 && hero.x > 0),
      call(() => this._askForRain()),
    );
  }

  /** Only who has lost before is told how. */
  private _askForRain(): void {
    const { nodeBud: bud, nodeCloud: cloud } = this;
    if (!bud.active) return;
    const how = cloud._bMonsterDead ? '让云来我头上下雨吧' : '敲掉毛球，让云下雨吧';
    if (sceneOf(this).context.losses) remark(bud, `荷花我好渴……\n${how}`, 3);
    else if (remark(bud, this._bThirsty ? '要是下场雨……' : '渴死了……', 2)) this._bThirsty = true;
  }

  /** He has stepped onto the bridge. */
  onMsgGameMap1(): void {
    const { nodeBridge: bridge, nodeRole: hero } = this;
    const bGlued = this.nodeBridgeFix.active;
    this._bBridgeDown = true;
    this._dropHim();
    for (const mooring of this.nodeMoorings.children) {
      const [whole, torn] = mooring.children;
      whole.active = false;
      torn.active = true;
      wobble(mooring, null);
    }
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

  /** He falls straight down. Then he stands until an arrow is pressed anew. */
  private _dropHim(): void {
    const hasLanded = () => this._role.jumpCount === 0;
    cutScene(
      this,
      lockHero(),
      until(() => !hasLanded()),
      until(hasLanded),
      freeHero(),
    );
  }

  /** Rain has reached the lotus. */
  onMsgGameWater(): void {
    if (this.nodeWave1.active) return;
    const { nodeGroudUp: leaf } = this;
    this.nodeWave1.active = leaf.active = true;
    this.nodeBud.active = false;
    leaf.runAction(seq(sound(SOUND.grow), tweenTo(1, { y: LOTUS_TOP })));
  }

  override celebrateWin(): void {
    super.celebrateWin();
    cutScene(this, delay(1), this._lastWord());
  }

  private _lastWord(): Action {
    const { nodeWaterFreeze: glue, nodeCloud: cloud } = this;
    if (glue.active && this.nodeFins.active)
      return lastWord(glue, LAST_WORD.sharks, { at: { x: 130, y: 34 }, toThe: 'left' });
    if (cloud._bMonsterDead)
      return lastWord(cloud.rider, LAST_WORD.rider, { at: { x: -10, y: 50 }, toThe: 'left' });
    return lastWord(this.nodeDoorEnd, LAST_WORD.door, { at: { x: -50, y: 50 }, toThe: 'left' });
  }

  /** He, and the sea below. */
  override get winView(): WinView {
    return { at: this.nodeRole, above: 40, width: 700 };
  }
}
