import { BoxCollider, backOut, scaleTo } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import { cutScene, dragAndDrop, puff, remark, say, wobble } from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';

/** How much larger the bars are in the hand. */
const IN_HAND = { x: 2, y: 3.4 };
/** Pixels by which the stilts lift his head. */
const STILTS = 62;
const STILTS_SOUND = 181;
const SAYS = {
  paused: '停是停了……\n刺还在那儿',
  missed: '两根杠，\n铺路不够长',
  stilts: '踩高跷喽！',
  noJump: '踩着高跷跳不了',
};

/** 停下来就不会受伤 No jump clears these spikes. But the two bars of the pause button make a fine pair of stilts. */
export class map512 extends HudLevel {
  nodeBars = bind();
  nodeDead = bind(BoxCollider);
  spriteStop = bind();

  /** He is on stilts. */
  _bInGq = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const sign = dragAndDrop(this.spriteStop, {
      threshold: 50,
      targets: [
        { at: this.nodeRole, when: () => !this._role.bHelpless, onDrop: () => this.mount() },
      ],
      onStart: () => {
        // Once loose, it comes along at once.
        sign.rules.threshold = 1;
        this.nodeBars.runAction(scaleTo(0.2, IN_HAND.x, IN_HAND.y).ease(backOut));
      },
      onMiss: () => {
        // At once: a tap that slips opens the menu, and behind that nothing shrinks.
        this.nodeBars.stopAllActions();
        this.nodeBars.scale = 1;
        remark(this.nodeRole, SAYS.missed, 2);
      },
    });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.pauseEnd]]: this.onMsgGamePauseEnd });
  }

  mount(): void {
    const { nodeRole: hero } = this;
    this._bInGq = true;
    this.spriteStop.active = false;
    this.nodeDead.enabled = false;
    this.controls.releaseAll();
    this._role.setPose('caigaoqiao');
    hero.height += STILTS;
    puff(hero, hero.worldPosition, STILTS_SOUND);
    cutScene(this, say(hero, SAYS.stilts));
  }

  override jump(): void {
    if (this._bInGq) remark(this.nodeRole, SAYS.noJump);
    else super.jump();
  }

  onMsgGamePauseEnd(): void {
    if (this._bInGq) return;
    wobble(this.spriteStop);
    cutScene(this, say(this.nodeRole, SAYS.paused, { hold: 2.5, passing: true }));
  }
}
