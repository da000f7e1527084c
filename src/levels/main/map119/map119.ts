import { all, call, delay, easeIn, later, meanwhile, on, put, tweenTo } from '@/engine';
import { bind } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import {
  cutScene,
  freeHero,
  GROUND_Y,
  hush,
  lockHero,
  onTap,
  overlaps,
  play,
  pose,
  relax,
  remark,
  say,
  setBodily,
  sound,
  stageTime,
  startOver,
} from '@/level/kit';
import { mgrGame } from '@/level/mgrGame';
import { Hat } from './Hat';
import { makeProp } from './props';

/** Height of the cards' top: out of reach of a jump. */
const CARDS_UP = 80;
/** Least seconds between two taps on the hats. */
const TAP_REST = 0.2;
const SOUND = { in: 120, out: 121 };

/** 魔术表演 A tower of cards bars the way. What goes into one hat comes out of the other, and so does he. */
export class map119 extends mapBase {
  nodePQSpine = bind();
  nodeMagic = bind();
  nodeHatUp = bind(Hat);
  nodeHatDown = bind(Hat);

  /** He is on his way through the hats. */
  transfering = false;
  private lastTime = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.controls.onFirstMove(() => this.tryStartGame());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
  }

  override update(dt: number): void {
    super.update(dt);
    if (!this.nodeRole) return;
    this._tryTrap(this.nodeHatUp);
    this._tryTrap(this.nodeHatDown);
  }

  tryStartGame(): void {
    const magician = this.nodePQSpine;
    const hats = [this.nodeHatUp, this.nodeHatDown];
    cutScene(
      this,
      lockHero(),
      on(magician, tweenTo(0.325, { y: GROUND_Y })),
      play(magician, 'pq00t02', 'pq02'),
      on(this.nodeMagic, tweenTo(0.5, { y: CARDS_UP })),
      delay(0.5),
      // To the left he leaves the right hat in sight.
      meanwhile(say(magician, ['让我来变个魔术吧', '猜猜看帽子里是什么？'], { toThe: 'left' })),
      all(...hats.map(({ node }) => on(node, tweenTo(1, { y: GROUND_Y }).ease(easeIn(1.5))))),
      freeHero(),
      ...hats.map((hat) => call(() => onTap(hat.node, () => this.onTouchHat(hat)))),
    );
  }

  onTouchHat(hat: Hat): void {
    const now = stageTime(this);
    if (hat.isKill || hat.isUp || now - this.lastTime < TAP_REST) return;
    this.lastTime = now;
    if (hat.tieHero) cutScene(this, hush(hat.node), freeHero());
    makeProp(hat.propPos, hat.side);
    hat.onHatUp(() => !this.transfering);
  }

  /** A hat that comes down on him keeps him until it is lifted again. */
  private _tryTrap(hat: Hat): void {
    const hero = this.nodeRole;
    if (!hat.onDown || hat.tieHero || this.transfering || !overlaps(hero, hat.node)) return;
    hat.tieHero = true;
    cutScene(
      this,
      lockHero(),
      on(hero, tweenTo(0.1, { x: hat.node.x - 2 })),
      delay(0.3),
      later(() => hat.tieHero && [say(hat.node, '放我出去！', { stays: true })]),
    );
  }

  /** He has touched a hat. */
  onMsgGameMap1(touch?: TriggerPayload): void {
    const hat = touch?.selfCollider?.node.getComponent(Hat);
    if (!hat || hat.isKill || hat.onDown || hat.tieHero || this.transfering) return;
    if (mgrGame.isAtBottom(this.nodeRole, hat.node)) this.onHatKill(hat);
    else if (mgrGame.isAtBottom(hat.node, this.nodeRole)) this.transfer(hat);
  }

  onHatKill(hat: Hat): void {
    const magician = this.nodePQSpine;
    hat.squash();
    this._role.spendJump();
    cutScene(
      this,
      play(magician, 'shengqi_idle'),
      say(magician, startOver('帽子哪能从上面踩！\n压扁了，重来吧'), { stays: true }),
    );
  }

  transfer(from: Hat): void {
    const hero = this.nodeRole;
    const to = from === this.nodeHatUp ? this.nodeHatDown : this.nodeHatUp;
    if (!to.isUp || to.onDown) {
      remark(this.nodePQSpine, '那头还盖着呢');
      return;
    }
    // The other hat may still be rising; it ends as high as this one.
    const { x, y } = from.node;
    this.transfering = true;
    setBodily(hero, false);
    cutScene(
      this,
      lockHero(),
      pose(hero, 'jump02'),
      sound(SOUND.in),
      on(hero, tweenTo(0.5, { x, y: y + 20, scaleX: 0.5, scaleY: 0.5 }), put({ x: to.node.x })),
      sound(SOUND.out),
      play(this.nodePQSpine, 'jingya', 'pq02'),
      on(hero, tweenTo(0.5, { y: GROUND_Y + 4, scaleX: 1, scaleY: 1 })),
      call(() => {
        setBodily(hero, true);
        this._role.setSpeed({ x: 0, y: 0 });
        this.transfering = false;
      }),
      relax(hero),
      freeHero(),
    );
  }
}
