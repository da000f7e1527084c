import { call, delay, instantiate, type Node, until } from '@/engine';
import { bind, bindSeries, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { animate, type CutScene, cutScene, remark, say, TRIED } from '@/level/kit';
import { addStream, Health, Marcher, march, Pulled, type Stream } from '@/sets/guns';
import { arrive } from './Allies';

/** Where the monsters come from and where they go, both beyond the screen. */
const WAY = { from: 900, to: -720 };
/** Seconds that the two who wait at the exit take for their shorter way. */
const VANGUARD_TIME = 5.92;
const BIG_PERCENT = 20;
/** From the door's foot to the bubble's tail, so that one reads who lives there. */
const BESIDE_SIGN = { at: { x: 46, y: 36 }, toThe: 'right' } as const;
/** Seconds of battle after which those behind the door want to join in. */
const KNOCK_AFTER = 1.2;
/** Seconds for which they still stare when the heroes have landed. */
const AWE = 0.6;

const isAlive = (monster: Node) =>
  monster.isValid && monster.getComponentInChildren(Health)!.hp > 0;

/**
 * 英雄登场 One gun can just about hold the monsters off, but never get him past them. Help is behind him: a plunger pulls
 * off the door that the heroes are stuck behind.
 */
export class map084 extends mapBase {
  nodeDoorFalse = bind(Pulled);
  nodeMonsterParent = bind();
  nodeBulletParent = bind();
  spriteHero = bind();
  nodeHero = bindSeries();

  private _stream: Stream = null!;
  private _heroes: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this._stream = addStream(this, {
      spawn: () => this.genMonster(),
      gap: (age) => Tools.clampf((30 - age) / 30, 0.3, 0.5),
    });
    this.controls.onFirstMove(() => this.tryStartGame());
    this.nodeDoorFalse.onOpened = () => this._callTheHeroes();
    this.nodeDoorFalse.node.on(TRIED, () => this._answerKnock());
    cutScene(
      this,
      until(() => this.nodeDoorFalse.bOpened),
      say(this.nodeDoorFalse.node, '该我们登场了！', { ...BESIDE_SIGN, hold: 0.7 }),
    );
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.onMsgGameEnd });
  }

  tryStartGame(): void {
    for (const monster of this.nodeMonsterParent.children) {
      monster.runAction(march(monster, WAY.to, (monster.x - WAY.to) / VANGUARD_TIME));
    }
    this._stream.open();
    cutScene(
      this,
      delay(KNOCK_AFTER),
      call(() => this._answerKnock()),
    );
  }

  genMonster(): void {
    const big = Tools.random(100) <= BIG_PERCENT;
    const monster = this.nodeMonsterParent.addChild(instantiate(Marcher({ x: WAY.from, big })));
    monster.runAction(march(monster, WAY.to));
  }

  /** The monsters stop and stare, so that the player can watch as well. */
  private _callTheHeroes(): void {
    const staring = this.nodeMonsterParent.children.filter(isAlive);
    for (const monster of staring) {
      monster.stopAllActions();
      animate(monster, 'idle');
    }
    const marchOn = () => {
      for (const monster of staring.filter(isAlive)) monster.runAction(march(monster, WAY.to));
    };
    const entrance = arrive(this.nodeHero, this.spriteHero, this.nodeBulletParent);
    this._heroes = cutScene(this, ...entrance, delay(AWE), call(marchOn));
  }

  onMsgGameEnd(): void {
    this._stream.close();
  }

  /** They would go on firing behind the card. */
  override celebrateWin(): void {
    super.celebrateWin();
    this._heroes?.stop();
  }

  private _answerKnock(): void {
    const { node, bOpened } = this.nodeDoorFalse;
    if (!bOpened) remark(node, '把手掉了，\n我们出不去！', 1.6, BESIDE_SIGN);
  }
}
