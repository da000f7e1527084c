import { call, fadeOut, type Node, on, until, type Vec2 } from '@/engine';
import { bind } from '@/framework';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, remark, type Saying, sound } from '@/level/kit';
import { boing, Somersault } from '@/sets/sky';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { bodyOf, everyStep, LineLevel, pointsOf } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** px/s: off the spring, and off the first stroke. */
const LAUNCH = { x: 60, y: 1750 };
const REBOUND = { x: 300, y: -200 };
/** Height from which nothing brings him back in time. */
const LOST_IN_SPACE = 2200;
/** Height from which the title would be in his way, and where he meets who lives there. */
const ALOFT = 300;
const NEIGHBOURS = 4230;
const SPRING_SOUND = 130;
const TOO_FAR = '飞过头啦！重来吧';
const WITH_THE_LID = '盖子也飞啦！重来吧';
/** px/s and degrees/s at which a stroke that lies on a spring flies after him. */
const LID = { velocity: { x: -160, y: 900 }, spin: 200 };
/** Pixels to the side of a spring, and above its foot, at which a stroke lies on it, and the hero on that. */
const OVER = { lid: { x: 50, y: 70 }, hero: { x: 24, y: 110 } };

/** The springs are far too strong. A ceiling sends the hero to the door instead of into space. */
export class map3016 extends LineLevel {
  nodeSpring = bind();
  nodeNextSpring = bind();

  override complaint = '爬不上去呀，重来吧';
  override advice = '头顶要是有块天花板就好了';
  override taunt = '我看见月亮了！';
  override cheer = '这就到了？太空呢？';

  private _somersault: Somersault = null!;
  private _bLaunched = false;
  private _bLidOff = false;

  override init(): void {
    this._role.rightLimit = mgrDirector.width;
    this.context.gameSceneRef.hideBg();
    this._somersault = this.nodeRole.addComponent(Somersault);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override onFirstStroke(stroke: Node): void {
    this.setOff();
    this.reportTouch(stroke, GameMsgIds.map2);
  }

  onMsgGameMap1({ selfCollider }: TriggerPayload = {}): void {
    this._launch(selfCollider?.node ?? this.nodeSpring);
  }

  private _launch(spring: Node): void {
    this.leftEnd();
    this.rightEnd();
    this._role.setSpeed(LAUNCH);
    this._somersault.begin();
    this._bLaunched = true;
    this._throwLids(spring);
    cutScene(this, sound(SPRING_SOUND), boing(spring));
    cutScene(
      this,
      until(() => this.nodeRole.y > ALOFT),
      on(this.find('labelDesc')!, fadeOut(0.3)),
      until(() => this.nodeRole.y > LOST_IN_SPACE),
      call(() => this.tellMiss()),
      until(() => this.nodeRole.y > NEIGHBOURS),
      call(() => remark(this.find('alien')!, '你找门？门在楼下！', 2.4)),
    );
  }

  /** A spring feels him through whatever lies on it. */
  override update(dt: number): void {
    super.update(dt);
    if (this._bLaunched || this.isDown) return;
    for (const spring of [this.nodeSpring, this.nodeNextSpring]) {
      const bOver = isOver(spring, this.nodeRole.worldPosition, OVER.hero);
      if (bOver && this._lidsOf(spring).length > 0) this._launch(spring);
    }
  }

  private _lidsOf(spring: Node): Node[] {
    const strokes = this.context.gameSceneRef.getComponentsInChildren(PhysicLine);
    const isLid = (stroke: Node) =>
      everyStep(pointsOf(stroke), 10).some((point) =>
        isOver(spring, stroke.convertToWorldSpaceAR(point), OVER.lid),
      );
    return strokes.filter(({ bEnd, node }) => bEnd && isLid(node)).map(({ node }) => node);
  }

  /** No lid keeps a spring down. */
  private _throwLids(spring: Node): void {
    for (const lid of this._lidsOf(spring)) {
      lid.removeComponent(GameBodyMsg);
      const body = bodyOf(lid);
      body.linearVelocity = LID.velocity;
      body.angularVelocity = LID.spin;
      this._bLidOff = true;
    }
  }

  private get _reason(): string {
    if (this._bLidOff) return WITH_THE_LID;
    return this._bLaunched ? TOO_FAR : this.complaint;
  }

  override tellMiss(words = this._reason, by?: Node, how?: Saying) {
    super.tellMiss(words, by, how);
  }

  onMsgGameMap2(): void {
    this._role.setSpeed(REBOUND);
    if (this._bLaunched) this.cheer = '头好疼，值了！';
  }
}

const isOver = (spring: Node, place: Vec2, near: Vec2): boolean => {
  const { x, y } = spring.convertToNodeSpaceAR(place);
  return Math.abs(x) < near.x && y > 0 && y < near.y;
};
