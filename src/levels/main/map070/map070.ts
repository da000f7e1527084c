import {
  type Action,
  all,
  backOut,
  call,
  delay,
  fadeOut,
  later,
  meanwhile,
  on,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  face,
  facingOf,
  fling,
  hush,
  lockHero,
  lose,
  onTap,
  onTapOrPull,
  playOnce,
  pose,
  remark,
  say,
  sound,
  startOver,
  TRIED,
  walkTo,
  warn,
  win,
} from '@/level/kit';
import { Dark, lightUp } from '@/level/kit/dark';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Candidate } from './Candidate';

const ANNOUNCEMENT = ['让我们有请\n今晚', '3位美丽的\n单身女生'];
/** Seconds in the dark after which he sees that none of the three is her. */
const DOUBT = 6;
/** px/s of a stroll, and of a monster in love. */
const STROLL = 200;
const CHARGE = 500;
/** Pixels beyond the edge of the screen at which nothing is seen of somebody. */
const WINGS = 170;
/** Degrees that he spins in his second of flight, against the way he flies. */
const SPIN = 360 / 0.3;
const SOUND = { music: 150, curtain: 148 };

/** 哪个是女朋友呢？ None of the three behind the curtains. She is the host, and gone when she has said her lines. */
export class map070 extends mapBase {
  nodeRoleGirl = bind();
  nodeRoleGirlCloth = bind();
  nodeRoleGirlHeart = bind();
  nodeDoorEnd = bind();
  nodeNight = bind(Dark);
  nodeLianZi1 = bind(Candidate);
  nodeLianZi2 = bind(Candidate);
  nodeLianZi3 = bind(Candidate);

  /** He has recognised her. */
  _bSuccess = false;
  private _show: CutScene = null!;
  _chosen: Candidate | null = null;

  private get _candidates(): Candidate[] {
    return [this.nodeLianZi1, this.nodeLianZi2, this.nodeLianZi3];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTapOrPull(this.nodeRoleGirl, () => this.onTouchRoleGirl());
    this._show = cutScene(this, ...this._announcement());
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1 });
    mgrSound.play(SOUND.music);
  }

  private _announcement(): Action[] {
    const girl = this.nodeRoleGirl;
    const spots = this._candidates.map(({ spotlight, silhouette }, i) =>
      seq(delay(0.5 * (i + 1)), lightUp(spotlight), appear(silhouette)),
    );
    return [
      delay(1.5),
      say(girl, ANNOUNCEMENT, { close: 0 }),
      call(() => {
        Tools.unregisterTouchHandler(girl);
        girl.on(TRIED, () => remark(girl, startOver('现在才认出来？\n晚啦，重来吧！')));
      }),
      meanwhile(later(() => walkTo(girl, mgrDirector.fullWidth / 2 + WINGS))),
      meanwhile(say(girl, '……呆子！')),
      call(() => this.nodeNight.fall(0.5)),
      all(...spots),
      call(() => {
        for (const each of this._candidates) onTap(each.node, () => this.onClickedLianZi(each));
      }),
      delay(DOUBT),
      call(() => {
        if (!this._chosen) remark(this.nodeRole, startOver('没一个像她……\n重来吧'));
      }),
    ];
  }

  // --- the right one

  onTouchRoleGirl(): void {
    this._bSuccess = true;
    this._show.stop();
    this.nodeRoleGirlCloth.runAction(tweenTo(0.3, { x: 50, opacity: 0 }));
    this.playSucAction();
  }

  playSucAction(): void {
    const { nodeRole: hero, nodeRoleGirl: girl, nodeDoorEnd: exit } = this;
    const middle = (hero.x + girl.x) / 2;
    const last = { hero: exit.x - girl.width, girl: exit.x + hero.width / 2 };
    // Nobody leaps, also where he stands beside her already.
    const stroll = (way: number) => ({ seconds: Math.max(Math.abs(way), hero.width) / STROLL });
    const [meeting, inStep] = [stroll(middle - hero.x), stroll(last.hero - middle)];
    cutScene(
      this,
      lockHero(),
      hush(hero),
      on(this.nodeRoleGirlHeart, scaleTo(0.5, 1).ease(backOut)),
      all(
        walkTo(hero, middle - hero.width, meeting),
        walkTo(girl, middle + girl.width / 2, meeting),
      ),
      all(walkTo(hero, last.hero, inStep), walkTo(girl, last.girl, inStep)),
      win(),
      on(girl, delay(0.2), fadeOut(0.25)),
    );
  }

  // --- the wrong ones

  onClickedLianZi(chosen: Candidate): void {
    this._chosen = chosen;
    for (const { node, spotlight, silhouette } of this._candidates) {
      Tools.unregisterTouchHandler(node);
      spotlight.active = silhouette.active = false;
    }
    this.nodeNight.lift(0.1);
    cutScene(this, sound(SOUND.curtain), playOnce(chosen.curtain, 'open'));
    this.playMonsterAction(chosen);
  }

  playMonsterAction({ monster, reach, vow }: Candidate): void {
    const hero = this.nodeRole;
    const wings = (monster.x > hero.x ? -1 : 1) * (mgrDirector.fullWidth / 2 + WINGS);
    cutScene(
      this,
      lockHero(),
      face(hero, monster),
      face(monster, hero),
      pose(hero, 'jingxia'),
      meanwhile(warn(hero, { hold: 0.2 })),
      meanwhile(say(monster, vow, { hold: 1.2 })),
      delay(1),
      call(() => (monster.zIndex = 1)),
      appear(reach),
      walkTo(monster, wings, { speed: CHARGE }),
    );
  }

  /** She has got to him. */
  onMsgGameMap1(): void {
    const side = facingOf(this._chosen!.monster);
    const to = side < 0 ? 'left' : 'right';
    cutScene(this, fling(this.nodeRole, { to, spin: side * SPIN }), lose(0.8));
  }
}
