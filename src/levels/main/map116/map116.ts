import {
  type Action,
  all,
  backIn,
  backOut,
  call,
  delay,
  Label,
  later,
  meanwhile,
  type Node,
  on,
  put,
  scaleTo,
  seq,
  until,
} from '@/engine';
import { bind } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  ActionPad,
  animate,
  appear,
  CameraFollow,
  carriedBy,
  carry,
  cutScene,
  face,
  figureOf,
  fling,
  freeHero,
  isSpeaking,
  lockHero,
  lose,
  overlaps,
  play,
  pose,
  Remarks,
  relax,
  remark,
  say,
  sound,
  TRIED,
  thinkBack,
  vanish,
  walkTo,
  whenever,
  win,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { handOver, useUp } from '@/sets/girlfriend';
import { openShop } from '@/sets/shop';
import { Bees } from './Bees';
import { offerFlower } from './flower';
import { END } from './layout';
import { sniff } from './sniff';

const WANTED = 3;
/** Pixels from the bunch at which the hive comes down. */
const HIVE_BESIDE = 50;
/** For each bunch but the last. */
const THANKS = ['谢谢！好甜呀~\n还有吗？', '嗝~谢谢！\n再来最后一串！'];
/** What she says to who comes back from the bees, after so many bunches. */
const STILL_WANTED = ['', '刚才给过一串，\n还差两串！', '刚才给过两串，\n还差一串！'];
/** To who comes without any, after so many bunches; and once the bees have their flower. */
const EMPTY_HANDED = [
  '空着手来的？\n葡萄在那边呢~',
  '一串不够，\n还差两串！',
  '就差最后一串，\n别偷懒呀！',
];
const BEES_FIRST = '蜜蜂都有花了，\n我的葡萄呢？';
/** To who pokes her. */
const POKED = ['戳我干嘛？\n去摘葡萄呀~', '戳我可以，\n别动我的花！'];
const BRING_THEM = '戳我干嘛？\n快拿过来呀~';
/** His, about grapes under a finger: in the vine, and on his head. */
const NOT_BY_ITSELF = '葡萄不会飞，\n得我走过去摘';
const FOR_HER = '不许偷吃，\n这串是她的！';
/** Bunches that she wants after the last one. */
const MORE = '99';
const WISH_SOUND = 121;
const PLUCK_SOUND = 120;
const SPOTS = [11, 12, 21, 22, 31, 32];

/** 摘下葡萄送给你 The third bunch brings down a hive. Bees run as fast as he does, but never past a flower. */
export class map116 extends mapBase {
  nodeRoleGirl = bind();
  nodeBubble = bind();
  labelWord = bind(Label);
  nodeMF1 = bind();
  nodeMF2 = bind();
  nodeFlower = bind();
  nodeFlower1 = bind();
  nodeScarecrow = bind();
  nodeYan = bind();
  nodeYanDD = bind();
  buttonPick = bind(ActionPad);

  /** Bunches that she has got. */
  _putCount = 0;
  _bEnd = false;
  private _bees: Bees | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._bees = new Bees(this.nodeMF1, this.nodeMF2, END);
    offerFlower(this.nodeFlower, this.nodeRoleGirl, this.nodeRole, this.nodeFlower1);
    openShop(this.buttonPick, {
      spots: SPOTS.map((number) => this.find(`CC_nodeShopPos${number}`)!),
      when: () => !this.controls.isLocked('left'),
      take: (bunch) => this.onTouchButtonPick(bunch),
    });
    this.controls.refuseWhile(() => this._bees!._bMonsterChase, 'jump');
    // Not over what she wants.
    if ((sceneOf(this).context.losses ?? 0) > 1)
      thinkBack(this, '那只蜜蜂怎么\n老围着她的花转？', { toThe: 'right' });
    this._answerFingers();
    cutScene(this, this._scareNobody());
    this._goOn();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  private _answerFingers(): void {
    const { nodeRole: hero, nodeRoleGirl: girl } = this;
    for (const number of SPOTS) {
      const bunch = this.find(`CC_nodeShopPos${number}`)!.children[0];
      const answer = () => remark(hero, carriedBy(hero) === bunch ? FOR_HER : NOT_BY_ITSELF);
      bunch.on(TRIED, answer);
    }
    const retorts = new Remarks(POKED);
    figureOf(girl)!.node.on(TRIED, () => {
      if (carriedBy(hero)) remark(girl, BRING_THEM);
      else retorts.by(girl);
    });
  }

  /** Whatever the bees did to him, she has had her grapes. */
  private _goOn(): void {
    const had = (sceneOf(this).context.kept as number | undefined) ?? 0;
    if (!had) return;
    this._setPutCount(had);
    cutScene(this, delay(0.6), say(this.nodeRoleGirl, STILL_WANTED[had], { hold: 2 }));
  }

  private _setPutCount(count: number): void {
    this._putCount = count;
    this.labelWord.text = String(WANTED - count);
  }

  /** Under the next bunch one would like to reach for that, too. */
  override jump(): void {
    super.jump();
    if (carriedBy(this.nodeRole)) remark(this.nodeRole, '手里拿满啦~');
  }

  onTouchButtonPick(bunch: Node): Action[] {
    const { nodeRole: hero, nodeYan: dust } = this;
    const bHive = this._putCount === WANTED - 1 && !this._bees!.isDown;
    const outcome = bHive
      ? call(() => this._stirBees(bunch))
      : seq(sound(PLUCK_SOUND), carry(hero, bunch, { scale: 1 }));
    // The second bunch is to tell something new, and what the flower is good for.
    if (this._putCount === 1) this._tempt(bunch);
    const unlessStung = (...steps: Action[]) => later(() => !this._bEnd && steps);
    return [
      lockHero(),
      all(
        delay(0.3),
        until(() => this._role.jumpCount === 0),
      ),
      unlessStung(pose(hero, 'zhaiputao'), on(dust, put({ x: hero.x })), appear(dust)),
      delay(0.8),
      vanish(dust),
      unlessStung(relax(hero), freeHero(), outcome),
    ];
  }

  private _tempt(bunch: Node): void {
    const bee = this.nodeFlower.find('admirer');
    if (bee) sniff(this, bee, bunch, () => this._bees!.sendUpHeart(bee));
  }

  private _stirBees(bunch: Node): void {
    const { x } = this.convertToNodeSpaceAR(bunch.worldPosition);
    this._bees!.fall(x + HIVE_BESIDE, this._role.moveSpeed1, this.nodeRoleGirl);
    this._role.setPose({ walk: 'taopao' });
    // When the hive lies there, and beside it.
    const gasp = () => remark(this.nodeRole, '这串怎么嗡嗡响？！', 1.4, { toThe: 'left' });
    cutScene(this, delay(0.7), call(gasp));
    if (!this._isLured) remark(this.nodeRoleGirl, '别把蜜蜂\n带到我这儿来！', 2.5);
  }

  /** He flees to who might scare them off. */
  private _scareNobody(): Action {
    const { nodeScarecrow: scarecrow, nodeRole: hero } = this;
    return whenever(
      () => this._bees!._bMonsterChase && !this._bEnd && hero.x > scarecrow.x - 130,
      call(() => remark(scarecrow, '别躲我后面，\n蜜蜂又不怕我！', 2)),
    );
  }

  override update(dt: number): void {
    super.update(dt);
    const { _bees: bees, nodeRole: hero, nodeRoleGirl: girl } = this;
    this.nodeBubble.opacity = isSpeaking(girl) ? 0 : 255;
    if (!bees?._bMonsterChase || this._bEnd) return;
    if (this.controls.isPressed('jump')) remark(hero, '腿都吓软了，跳不动！');
    if (!bees.isFlying || !this._isLured) return;
    bees.settle(this.nodeFlower, this.find('behindVines')!);
    animate(girl, 'idle');
    if (!carriedBy(hero)) this._role.setPose(null);
  }

  /** The scent of the flower reaches them, or will as soon as they are out. */
  private get _isLured(): boolean {
    return this.nodeFlower1.active && overlaps(this.nodeMF2, this.nodeFlower1);
  }

  /** He comes to her. */
  onMsgGameMap1(): void {
    const bunch = carriedBy(this.nodeRole);
    if (this._bEnd) return;
    if (this._bees!._bMonsterChase) this._isLured || this._kick();
    else if (bunch) this._deliver(bunch);
    else remark(this.nodeRoleGirl, this._bees!.isDown ? BEES_FIRST : EMPTY_HANDED[this._putCount]);
  }

  private _deliver(bunch: Node): void {
    cutScene(this, handOver(bunch, this.nodeRoleGirl), useUp(bunch));
    this._setPutCount(this._putCount + 1);
    if (this._putCount < WANTED) {
      sceneOf(this).context.kept = this._putCount;
      remark(this.nodeRoleGirl, THANKS[this._putCount - 1]);
      return;
    }
    this._bEnd = true;
    animate(this.nodeRoleGirl, 'dance');
    cutScene(this, lockHero(), on(this.nodeBubble, scaleTo(0.3, 0).ease(backIn)), win());
  }

  /** Three bunches were for the first hunger. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeBubble: bubble, nodeRole: hero } = this;
    cutScene(
      this,
      delay(1.4),
      call(() => void (this.labelWord.text = MORE)),
      sound(WISH_SOUND),
      on(bubble, scaleTo(0.3, 1).ease(backOut)),
      delay(0.3),
      face(hero, this.nodeRoleGirl),
      pose(hero, 'jingxia'),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 100, width: 600 };
  }

  private _kick(): void {
    this._bEnd = true;
    cutScene(
      this,
      lockHero(),
      walkTo(this.nodeRoleGirl, this.nodeRole, { short: 60, speed: 600, gait: 'shengqi_walk' }),
      meanwhile(say(this.nodeRoleGirl, '说了别过来！', { open: 0.15 })),
      play(this.nodeRoleGirl, 'shengqi_timen', 'shengqi_idle'),
      delay(0.3),
      call(() => this._bees!.disperse()),
      call(() => (this.getComponentInChildren(CameraFollow)!.enabled = false)),
      fling(this.nodeRole, { to: 'right' }),
      lose(0.8),
    );
  }

  /** The swarm has got him. Bees that smell the flower have no time for that. */
  onMsgGameMap3(): void {
    const { nodeRole: hero, nodeYanDD: dust } = this;
    if (this._bEnd || this._isLured) return;
    this._bEnd = true;
    this._bees!.halt();
    dust.x = hero.x;
    cutScene(
      this,
      lockHero(),
      pose(hero, 'doudou01', 'doudou02'),
      appear(dust),
      delay(1),
      vanish(dust),
      lose(1),
    );
  }
}
