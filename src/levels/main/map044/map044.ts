/*
 * Runs a watch that ends as soon as the hero is past a line while the eye is open. Every frame
 * checks his position unless a finger covers the eye, and touches on the eye switch that cover on
 * and off. _bEnd closes the watch for good: the end message or a catch sets it, and from then on
 * both the checks and the touches are ignored.
 */
import { bind, type EventTouchEx, registerTouchHandler } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import type { GameBoxFall } from '@/level/components/GameBoxFall';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  animate,
  cutScene,
  hush,
  lockHero,
  play,
  pose,
  Speech,
  spillCrate,
  vanish,
  warn,
} from '@/level/kit';
import { glareAt, pounce } from '@/sets/lookout';

/** 别被发现. No crate hides the hero from that eye. A finger on it does, for as long as it stays there. */
export class map044 extends mapBase {
  nodeBoxItems = bind();
  nodeBoxs = bind();
  nodeBubble = bind(Speech);
  nodeCheckLine = bind();
  nodeGaze = bind();
  nodeMonster = bind();
  nodeMonsterEye = bind();
  nodeWarning = bind();

  /** A finger lies on his eye. */
  _bHideEye = false;
  /** The watch is over. */
  _bEnd = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    registerTouchHandler(this.nodeMonsterEye, this.onTouchEye, this);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall,
      [GameMsgStrs[GameMsgIds.end]]: () => void (this._bEnd = true),
    });
  }

  onMsgGameBoxFall({ boxRef }: { boxRef: GameBoxFall }): void {
    spillCrate(boxRef.node, this.nodeBoxItems);
  }

  onTouchEye({ name }: EventTouchEx): void {
    // Without the test for 'moved', a finger that slides on the eye would count as lifted. Any
    // name but 'began' uncovers the eye, so a cancelled touch does so too.
    if (this._bEnd || name === 'moved') return;
    this._bHideEye = name === 'began';
    this.nodeGaze.active = !this._bHideEye;
    animate(this.nodeMonster, this._bHideEye ? 'blinded' : 'idle');
    this.nodeBubble.say(this._bHideEye ? '天黑了？' : '咦，又亮了');
  }

  override update(dt: number): void {
    super.update(dt);
    // Crossing the line under cover isn't remembered. If the finger is lifted while he is still
    // beyond it, the next frame catches him.
    if (!this._bEnd && !this._bHideEye) this.checkFind();
  }

  checkFind(): void {
    const { nodeRole: hero, nodeMonster: monster, nodeCheckLine: line, nodeGaze: gaze } = this;
    // Just x is compared, so a crate in front of him changes nothing. Standing exactly on the line
    // already counts as found.
    if (hero.x < line.x) return;
    // Set before the scene starts; otherwise the next frame would find him again and start a
    // second one. It also makes a late finger on the eye useless.
    this._bEnd = true;
    glareAt(gaze, hero);
    cutScene(
      this,
      lockHero(),
      pose(hero, 'jingxia'),
      hush(this.nodeBubble.node),
      play(monster, 'angry'),
      warn(this.nodeWarning),
      vanish(gaze),
      pounce(monster, line, this.nodeBoxs),
    );
  }
}
