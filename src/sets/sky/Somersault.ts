import { forever, Node, put, rotateBy, rotateTo, seq } from '@/engine';
import { ComponentBase } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { GameHero, HeroEvent } from '@/level/hero/GameHero';
import { figureOf } from '@/level/kit/actors/actor';

/** Seconds of one turn. */
const TURN = 0.5;

/** Add it to the living hero: his figure can then spin about his middle while his body stays upright. */
export class Somersault extends ComponentBase {
  private readonly _pivot = new Node('nodeSpine');
  private _bSpinning = false;

  override onLoad(): void {
    super.onLoad();
    const { node, _pivot: pivot } = this;
    const hero = node.getComponent(GameHero)!;
    node.addChild(pivot).y = node.height / 2;
    hero.spineRef.parent = pivot;
    hero.spineRef.y = -node.height / 2;
    hero.aniNode ??= node;
    hero.aniNode.on(HeroEvent.toGround, this.end, this);
    this.registerListeners({ [GameMsgStrs[GameMsgIds.end]]: this.end });
  }

  /** Until he lands. */
  begin(): void {
    this._bSpinning = true;
    figureOf(this.node)!.setAttachment('shadow', null);
    this._pivot.stopAllActions();
    this._pivot.runAction(forever(seq(put({ angle: 0 }), rotateBy(TURN, -360))));
  }

  /** He finishes the turn that he is in. */
  end(): void {
    if (!this._bSpinning) return;
    this._bSpinning = false;
    figureOf(this.node)!.setAttachment('shadow', 'shadow');
    this._pivot.stopAllActions();
    this._pivot.runAction(rotateTo(TURN, -360));
  }
}
