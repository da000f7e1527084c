/*
 * Runs the wolf level, where the first decisive move settles the outcome. Taps on the three areas
 * and the drop of 王 on the cat's area each compose a list of steps and hand it to `_decide`, which
 * locks the level and plays the scene. Pets and gun lead to a loss, the tiger to a win, and all
 * four share the same attack sequence.
 */
import {
  type Action,
  call,
  delay,
  meanwhile,
  moveTo,
  type Node,
  on,
  rotateTo,
  seq,
} from '@/engine';
import { bind, registerTouchHandler } from '@/framework';
import {
  appear,
  cutScene,
  fight,
  figureOf,
  hush,
  lose,
  playOnce,
  say,
  sound,
  TRIED,
  vanish,
  win,
  wobble,
} from '@/level/kit';
import { dragTile, flingOut, pounce, WordLevel } from '@/stages/words/kit';

const SHOT_SOUND = 121;
/** Degrees by which the gun droops. */
const DROOP = -20;

/** 如何击败狼王. Cat, dog and gun are no match for him; but a cat with 王 on its brow is a tiger. */
export class map5007 extends WordLevel {
  nodeMao = bind();
  nodeMaoArea = bind();
  nodeGou = bind();
  nodeGouArea = bind();
  nodeLang = bind();
  nodeQiang = bind();
  nodeQiangArea = bind();
  nodeQiangProp = bind();
  nodeBullet = bind();
  nodeBulletTarget = bind();
  nodeWordMao = bind();
  nodeWordHu = bind();
  nodeWordWang = bind();

  private _bGameEnd = false;

  protected init(): void {
    // The cat's area has two uses: a tap sends the cat, and it is also the drop target for 王.
    this._onSent(this.nodeMaoArea, this.nodeMao, () => this.onTouchMao());
    this._onSent(this.nodeGouArea, this.nodeGou, () => this.onTouchGou());
    this._onSent(this.nodeQiangArea, this.nodeQiangProp, () => this.onTouchQiang());
    // Once the level is decided the tile can no longer be dragged, so 王 stays put during a losing
    // scene.
    dragTile(this.nodeWordWang, {
      when: () => !this._bGameEnd,
      targets: [{ at: this.nodeMaoArea, onDrop: () => this.onTouchWordWang() }],
    });
  }

  /** Only a tap on its picture or its word sends somebody, who answers a pull. */
  private _onSent(area: Node, who: Node, go: () => void): void {
    // The touch lands on the area, but the figure must react, so the wobble and the TRIED event go
    // to `who`. A pull decides nothing and can be repeated.
    registerTouchHandler(area, (event) => {
      if (event.isClick()) go();
      if (!event.isPull()) return;
      wobble(who);
      who.emit(TRIED);
    });
  }

  onTouchMao(): void {
    this._sendPet(this.nodeMao, 'jingxia');
  }

  onTouchGou(): void {
    this._sendPet(this.nodeGou, 'jingya');
  }

  private _sendPet(pet: Node, fright: string): void {
    this._decide(
      attack(pet, this.nodeLang),
      meanwhile(playOnce(pet, fright)),
      flingOut(pet),
      lose(0.5),
    );
  }

  onTouchQiang(): void {
    const { nodeBullet, nodeBulletTarget: target } = this;
    // The wolf attacks `nodeQiang`, the node standing on the floor, while the tilt goes to the
    // picture inside it. The cork flies under `meanwhile`, so his attack doesn't wait for its
    // one-second flight.
    this._decide(
      on(this.nodeQiangProp, rotateTo(0.3, DROOP)),
      sound(SHOT_SOUND),
      appear(nodeBullet),
      meanwhile(on(nodeBullet, moveTo(1, target.x, target.y))),
      attack(this.nodeLang, this.nodeQiang),
      meanwhile(playOnce(this.nodeGou, 'jingxia')),
      meanwhile(say(this.nodeLang, '玩具枪？', { stays: true })),
      lose(1),
    );
  }

  onTouchWordWang(): void {
    const { nodeMao: tiger, nodeLang: wolf } = this;
    // Changing the figure's speed is wrapped in `call`, so it happens at this point of the scene
    // and not while the list is being built.
    this._decide(
      vanish(this.nodeWordMao, this.nodeWordWang),
      appear(this.nodeWordHu),
      call(() => (figureOf(tiger)!.timeScale = 0.5)),
      meanwhile(playOnce(tiger, 'laohu')),
      delay(1),
      meanwhile(playOnce(wolf, 'jingxia')),
      delay(1),
      attack(tiger, wolf),
      flingOut(wolf, 'right'),
      win(0.5),
    );
  }

  /** The first move is the only one. */
  private _decide(...steps: Action[]): void {
    // The steps are built before this test, as arguments are evaluated first. Whatever changes a
    // node must therefore sit inside an action, or a refused move would still have an effect.
    if (this._bGameEnd) return;
    this._bGameEnd = true;
    cutScene(this, hush(this.nodeLang), ...steps);
  }
}

/**
 * Raises the attacker one above the victim before the leap, so that it isn't hidden behind it.
 * Setting zIndex inside `call` takes the victim's value at that moment.
 */
const attack = (who: Node, victim: Node): Action =>
  seq(
    call(() => (who.zIndex = victim.zIndex + 1)),
    pounce(who, victim),
    fight([who, victim], { scale: 1.9 }),
  );
