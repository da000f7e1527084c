import { call, delay, destroySelf, forever, Node, Sprite, scaleTo, seq, tweenTo } from '@/engine';
import { bind, bindSeries } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, lose, pose, relax, sound } from '@/level/kit';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { Gun, holdStill, LineLevel, letGo, showShadow } from '@/stages/line/kit';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';

/** Seconds by which each gunman starts after the one before him. */
const STAGGER = 0.2;
/** px/s, and pixels beyond the screen's edge at which it is gone. */
const BULLET = { speed: 1000, beyond: 200 };
const HIT_SOUND = 131;

/** The hero sinks through a crossfire in slow motion. He needs cover on both sides, and a way out below. */
export class map3019 extends LineLevel {
  nodeBullet = bind();
  nodeMonster = bindSeries();

  override complaint = '线把我卡住了';
  override taunt = ['CC_nodeMonster1', '慢动作也过不去？'] as const;

  override init(): void {
    holdStill(this.nodeRole);
    showShadow(this.nodeRole, false);
    cutScene(this, pose(this.nodeRole, 'jump02'));
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
      [GameMsgStrs[GameMsgIds.map3]]: this.onMsgGameMap3,
    });
  }

  override onFirstStroke(): void {
    letGo(this.nodeRole);
    for (const [i, gunman] of this.nodeMonster.entries()) {
      const round = gunman.getComponent(Gun)!.playGunFire(this.nodeBullet, fly);
      cutScene(this, delay(i * STAGGER), forever(round));
    }
  }

  /** He has reached the street. */
  onMsgGameMap1(): void {
    showShadow(this.nodeRole, true);
    if (this._bDead) cutScene(this, lose());
    else
      cutScene(
        this,
        relax(this.nodeRole),
        call(() => this.setOff()),
      );
  }

  /** A bullet has touched something: only strokes stop it. */
  onMsgGameMap2({ selfCollider, otherCollider }: TriggerPayload = {}): void {
    if (!selfCollider || !otherCollider?.node.getComponent(PhysicLine)) return;
    const bullet = selfCollider.node;
    spark(bullet);
    bullet.destroy();
  }

  onMsgGameMap3(): void {
    this.loseBy(sound(HIT_SOUND), pose(this.nodeRole, 'daodi1', 'daodi2'));
  }
}

/** Among the bullets, not above the whole scene: the firing goes on behind the dialog. */
function spark(bullet: Node): void {
  const flash = bullet.parent!.addChild(new Node('spark'));
  flash.setPosition(bullet.x, bullet.y);
  flash.addComponent(Sprite, { path: '2d/game/effect/spark' });
  flash.runAction(seq(scaleTo(0.06, 1.5), scaleTo(0.14, 0), destroySelf()));
}

function fly(bullet: Node, side: number): void {
  const x = side * (mgrDirector.width / 2 + BULLET.beyond);
  bullet.runAction(seq(tweenTo(Math.abs(x - bullet.x) / BULLET.speed, { x }), destroySelf()));
}
