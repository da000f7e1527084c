import {
  type Action,
  all,
  type Collider,
  call,
  delay,
  destroySelf,
  easeIn,
  fadeIn,
  fadeOut,
  instantiate,
  jumpTo,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  put,
  RigidBody,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase, type WinView } from '@/level/bases/mapBase';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  appear,
  cutScene,
  GROUND_Y,
  hush,
  play,
  Remarks,
  remark,
  type Saying,
  say,
  sound,
  TRIED,
  trail,
  walkTo,
} from '@/level/kit';
import { sceneOf } from '@/level/scene/sceneOf';
import { react } from '@/sets/audience';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Ball } from './Ball';
import { ShakenCloud } from './ShakenCloud';

const CLOUD_LAG = 0.9;
/** Pixels ahead of the hero at which a ball is aimed: as far as he walks while it flies. */
const LEAD = 200;
/** The pause between two balls shrinks with the way to the door: from its full length at `way` px to `shortest` s. */
const PAUSE = { way: 2546, shortest: 0.2 };
/** px/s at which a ball meets the ground. */
const IMPACT = { x: 0, y: -400 };
/** Seconds for which it lies there. */
const LIES = 3;
/** Seconds for which a swing of the cloud makes him dizzy, and the tag of that. */
const DIZZY = { lasts: 0.6, tag: 7501 };
/** Pixels before the cloud wakes at which one goes on whom it has hit: both are in his picture. */
const RESUMES = 70;
/** px/s of one who runs home in the sun. */
const LIGHT_HEARTED = 380;
/** Pixels from a victim at which he speaks to the hero. */
const EARSHOT = 130;
/** What the first of them warns him with, by the number of losses. */
const WARNINGS = [
  '别抬头……\n不对，快抬头！',
  '我说什么来着？\n抬头啊！',
  '他哪会飞！\n全靠那朵云托着',
  '那朵云轻飘飘的，\n一摇就晃！',
];
/** Seconds for which that is open: a new attempt begins with it, still in the dark. */
const WARNS = 2.4;
/** What those who lie there murmur when they are poked. */
const MOANS = ['好多星星……\n还带刺', '我就抬头\n看了一眼……', '让我再躺会儿'];
const THANKS = [
  '大侠！签个名！',
  '我家在左边，\n我跑反了……',
  '替我也摇他\n两下！',
  '终于能收衣服了！',
];
/** Its opacity, once he has fallen. */
const RAINBOW = 130;
const SOUND = { drop: 120, thrownOut: 129 };
/** Where the cloud has caught up with him in the end, seen from the door, and from where the two come; px/s; and how often it hits. */
const PAYBACK = { at: -215, from: -600, speed: 270, height: 40, times: 4 };
/** Pixels above the ground at which a ball meets his head. */
const HEAD = 75;
/** What he says when he is left alone again: untouched, and shaken a little. */
const COMPLAINTS = {
  pulled: ['别动我的云，\n我头晕！'],
  shaken: ['哪来的怪风？\n茶都洒了！', '别摇啦，\n再摇要掉下去了！'],
};

/** To who holds him up there: a steady cloud doesn't trouble him. */
const CARRIED = ['多谢抬轿！\n这儿瞄得更准~', '端稳点！\n一晃我就瞄不准'];

/** To who would like to throw one back. */
const DARES = [
  '想扔回来？\n扎手吧，嘿嘿~',
  '省省吧！\n我坐得高着呢~',
  '只要我坐得稳，\n谁也砸不着！',
];

/** Of a hit, and of one from a cloud that the player holds. */
const GLOAT = { usual: '中！\n再来一个！', carried: '中！\n端得真稳~' };
/** Pixels from the middle of the cloud to the tail of his words, on the side where the hero isn't. */
const ASIDE = 75;

/** 天降正义. The nearer the door, the thicker the balls fall. Shake the cloud until the rascal on it falls off. */
export class map075 extends mapBase {
  nodeCloud = bind();
  nodeCloudSpine = bind();
  spriteCloud = bind(ShakenCloud);
  nodeRoleTempSpine1 = bind();
  nodeStartPos = bind();
  nodeDoorEnd = bind();
  nodeItems = bind();
  nodeRainbow = bind();
  /** Hides the grey one, once the rascal is down. */
  nodeBlueSky = bind();
  /** A ball for who has thrown so many. */
  nodePayback = bind();
  nodeClouds = bind();
  /** Who came this way before him. */
  nodeVictims = bind();

  _bCloudFollow = false;
  /** Pixels that the cloud keeps ahead of the camera. */
  deltaX = 0;
  genCount = 0;
  _bEnd = false;
  /** The rider is off. */
  _b_poped = false;
  private _pokes = 0;
  private readonly _carried = new Remarks(CARRIED);
  private readonly _dares = new Remarks(DARES);
  /** Who has spoken to the hero since. */
  private readonly _greeted = new Set<Node>();

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { spriteCloud: cloud } = this;
    if (this.context.bFail) this.nodeRole.x = this.nodeStartPos.x - RESUMES;
    cloud.onSwing = () => this._makeDizzy();
    cloud.onShakenOut = () => this.playMonsterAction();
    const pulled = new Remarks(COMPLAINTS.pulled);
    const shaken = new Remarks(COMPLAINTS.shaken);
    cloud.onLetGo = (swings) => {
      this._comeRound();
      (swings ? shaken : pulled).by(cloud.node, 1.4, this._underCloud);
    };
    for (const one of this.nodeVictims.children) one.on(TRIED, () => this._poke(one));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map3]]: this.onGameMsgMap3,
      [GameMsgStrs[GameMsgIds.end]]: () => (this._bEnd = true),
      [GameMsgStrs[GameMsgIds.dead]]: () => {
        const line = cloud.isCarried ? GLOAT.carried : GLOAT.usual;
        remark(cloud.node, line, 1.4, { ...this._underCloud, about: this.nodeRole });
      },
    });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    if (!this._b_poped) this.refreshCloud(dt);
    this._hearVictims();
  }

  /** The first one warns him; when the sky is clear, all have a word for him. */
  private _hearVictims(): void {
    const folk = this.nodeVictims.children;
    const i = folk.findIndex(({ x }) => Math.abs(x - this.nodeRole.x) < EARSHOT);
    const one = folk[i];
    if (!one || this._greeted.has(one) || (!this._b_poped && i > 0)) return;
    this._greeted.add(one);
    const { losses = 0 } = sceneOf(this).context;
    if (this._b_poped) remark(one, THANKS[i]);
    else remark(one, WARNINGS[Math.min(losses, WARNINGS.length - 1)], WARNS);
  }

  private _poke(one: Node): void {
    if (this._b_poped) remark(one, '天晴了！');
    else if (remark(one, MOANS[this._pokes % MOANS.length])) this._pokes++;
  }

  refreshCloud(dt: number): void {
    const { nodeCloud: cloud, nodeRole: hero } = this;
    if (!this._bCloudFollow) {
      if (hero.x < this.nodeStartPos.x) return;
      this._bCloudFollow = true;
      this.deltaX = cloud.x - hero.x;
      this.dropBall();
    }
    trail(cloud, this.getCameraNode().x + this.deltaX, CLOUD_LAG, dt);
  }

  /** Where his words leave all faces in sight. */
  private get _underCloud(): Saying {
    const isAhead = this.spriteCloud.node.worldPosition.x >= this.nodeRole.worldPosition.x;
    const toThe = isAhead ? 'right' : 'left';
    return { at: { x: isAhead ? ASIDE : -ASIDE, y: 0 }, toThe, below: true };
  }

  private _makeDizzy(): void {
    const { nodeRoleTempSpine1: rider, spriteCloud: cloud } = this;
    // He no longer praises how steadily he is carried.
    if (!cloud.isCarried) cloud.node.runAction(hush(cloud.node));
    rider.stopActionByTag(DIZZY.tag);
    animate(rider, 'vertigo');
    const comeRound = call(() => this._comeRound());
    rider.runAction(seq(delay(DIZZY.lasts), comeRound).withTag(DIZZY.tag));
  }

  private _comeRound(): void {
    const { nodeRoleTempSpine1: rider } = this;
    rider.stopActionByTag(DIZZY.tag);
    animate(rider, 'idle');
  }

  dropBall(): void {
    if (this._bEnd || this._b_poped) return;
    const { nodeCloud: cloud, nodeRole: hero } = this;
    // Nobody throws who sees stars.
    this._comeRound();
    if (this.spriteCloud.isCarried && !sceneOf(this).bOver)
      this._carried.by(this.spriteCloud.node, 1.4, this._underCloud);
    const ball = instantiate(Ball());
    const { x, y } = this.spriteCloud.node;
    ball.setPosition(cloud.x + x, cloud.y + y + 50);
    this.nodeItems.addChild(ball, -this.genCount++);
    ball.on(TRIED, () => this._dare(ball));
    const aim = hero.x + Tools.clampf(cloud.x - hero.x, 0, LEAD);
    ball.runAction(jumpTo(1, aim, GROUND_Y, Tools.random(100, 150)).ease(easeIn(1.5)));
    animate(this.nodeCloudSpine, 'lashi', 'idle');
    mgrSound.play(SOUND.drop);

    const share = (this.nodeDoorEnd.x - hero.x) / PAUSE.way;
    const pause = Math.max(PAUSE.shortest, (share * Tools.random(22, 25)) / 10);
    const next = call(() => this.dropBall());
    this.runAction(seq(delay(pause), next));
  }

  /** The sky is to do justice, but not by that ball. */
  private _dare(about: Node): void {
    if (this._b_poped || sceneOf(this).bOver) return;
    this._dares.by(this.spriteCloud.node, 1.6, { ...this._underCloud, about });
  }

  /**
   * A ball has touched something, and is on its own from here. Its spikes keep it from rolling: the next ones fall on it,
   * and whoever stands still to shake the cloud must not be run over from behind.
   */
  onGameMsgMap3(touch?: { selfCollider?: Collider }): void {
    const ball = touch!.selfCollider!.node;
    const body = ball.getComponent(RigidBody)!;
    ball.stopAllActions();
    body.type = 'dynamic';
    body.fixedRotation = true;
    body.linearVelocity = IMPACT;
    ball.runAction(seq(delay(LIES), scaleTo(0.2, 0), destroySelf()));
  }

  playMonsterAction(): void {
    const rider = this.nodeRoleTempSpine1;
    this._b_poped = true;
    rider.stopActionByTag(DIZZY.tag);
    this.nodeClouds.active = false;
    this._role.moveSpeed1 = LIGHT_HEARTED;
    const balls = [...this.nodeItems.children];
    // From now on nobody is hurt any more.
    for (const ball of balls) ball.removeComponent(GameBodyMsg);
    rider.moveInto(this.nodeItems);
    const fall = jumpTo(0.5, rider.x - Tools.random(100, 150), GROUND_Y, 100).ease(easeIn(1.5));
    cutScene(
      this,
      hush(this.spriteCloud.node),
      play(rider, 'daodi2'),
      on(rider, fall),
      sound(SOUND.thrownOut),
      meanwhile(say(rider, '我自己会下来！', { hold: 1.4 })),
      meanwhile(
        delay(0.6),
        later(() => all(...balls.map((ball) => on(ball, scaleTo(0.3, 0), destroySelf())))),
      ),
      react(this.nodeVictims, 'dance'),
      all(on(this.nodeBlueSky, fadeIn(1)), on(this.nodeRainbow, tweenTo(1, { opacity: RAINBOW }))),
    );
  }

  /** Justice does come from the sky: the cloud has a ball or two left for him. */
  override celebrateWin(): void {
    super.celebrateWin();
    const { nodeCloud: cloud, nodeRoleTempSpine1: rascal, nodeDoorEnd: door } = this;
    const { at, from, speed, height, times } = PAYBACK;
    this._b_poped = true;
    rascal.moveInto(this.nodeItems);
    rascal.stopAllActions();
    cutScene(
      this,
      on(cloud, put({ x: door.x + from, y: height })),
      on(rascal, put({ x: door.x + from, y: GROUND_Y, angle: 0 })),
      meanwhile(on(cloud, moveTo((at - from) / speed + 0.3, door.x + at, height))),
      walkTo(rascal, door.x + at, { speed }),
      delay(0.5),
      ...Array.from({ length: times }, () => this._payBack()),
    );
  }

  override get winView(): WinView {
    return { at: this.nodeRole, above: 85, width: 680 };
  }

  private _payBack(): Action {
    const { nodePayback: ball, nodeRoleTempSpine1: rascal, nodeDoorEnd: door } = this;
    const x = door.x + PAYBACK.at;
    return seq(
      call(() => animate(this.nodeCloudSpine, 'lashi', 'idle')),
      sound(SOUND.drop),
      appear(ball),
      on(ball, put({ x, y: PAYBACK.height, scale: 0.9, opacity: 255 })),
      on(ball, moveTo(0.3, x, GROUND_Y + HEAD).ease(easeIn(2))),
      sound(SOUND.thrownOut),
      play(rascal, 'daodi2'),
      meanwhile(on(ball, all(jumpTo(0.5, x - 90, GROUND_Y + 18, 40), fadeOut(0.5)))),
      delay(1.1),
      play(rascal, 'idle'),
      delay(0.5),
    );
  }
}
