/*
 * A knock opens the door for a moment, and only while the girl shows herself can the word be
 * dropped on her. That ends the peek for good and starts an endless row of friends, one after each
 * half second. Five of them gather at the monster in a brawl; the sixth tips the balance, the
 * monster is flung away, and everyone walks on off the screen. `_peek` and `_thrown` keep the
 * running scenes so that taking the word can stop them, and `_bFight` makes sure that the monster
 * is flung only once.
 */
import {
  call,
  delay,
  destroySelf,
  fadeIn,
  fadeOut,
  forever,
  type Node,
  on,
  put,
  seq,
} from '@/engine';
import { bind, Tools } from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  dragAndDrop,
  figureOf,
  fling,
  hush,
  onTap,
  overlaps,
  remark,
  sound,
  TRIED,
  vanish,
  walkTo,
} from '@/level/kit';
import { throwBack } from '@/sets/unity';
import { addCopy } from '@/stages/mirror/kit';
import { swingDoor, visit } from './visit';

const DOOR_SOUND = 103;
const FRIENDS = ['normal', 'normal1', 'normal2', 'normal3'];
/** So many can only keep the monster busy; one more is too much for it. */
const STALEMATE = 5;
/** Where a friend has left the screen, and where the monster comes down. */
const FAR = 700;
const MONSTER_LANDS = { x: 1000, y: 200 };

/** 就是力量 The monster laughs at the word. It is meant for the girl next door, who has many friends. */
export class map532 extends mapBase {
  node1 = bind();
  nodeGirl = bind();
  nodeGirlHeart = bind();
  nodeLabel = bind();
  nodeMenBegin = bind();
  nodeMenSpineBegin = bind();
  nodeMonster = bind();
  nodeYan = bind();

  /**
   * True only between the girl's fading in and out, about 1.5 seconds; at other times the word
   * passes over her without effect.
   */
  private _bGirlShow = false;
  /**
   * Despite its name it is false during the brawl and turns true when the monster is flung.
   */
  private _bFight = false;
  /**
   * The friends who brawl, five at most. It is never emptied: the full list is what sends each
   * later friend straight on.
   */
  private _allRoles: Node[] = [];
  private _peek: CutScene | null = null;
  private _thrown: CutScene | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    onTap(this.nodeMenBegin, () => this.onTouchMen());
    dragAndDrop(this.nodeLabel, {
      threshold: 6,
      miss: 'stay',
      onMove: () => this.onTouchLabel(),
      onMiss: () => this._judgeDrop(),
      onTap: () => this._knockThroughWord(),
    });
    this.nodeMonster.on(TRIED, () => remark(this.nodeMonster, '单挑？我没输过！'));
    // `map1` is the message on which the hero is thrown back.
    this.registerListeners({ [GameMsgStrs[GameMsgIds.map1]]: this._rebuff });
  }

  // --- the girl

  private _judgeDrop(): void {
    const { nodeLabel: word, nodeRole: hero } = this;
    // A word that is gone can't lie anywhere, so the hints about the door and the hero don't
    // apply.
    if (!word.active) return;
    if (overlaps(word, this.nodeMenBegin)) remark(hero, '门关着呢');
    else if (overlaps(word, hero)) remark(hero, '一个人可团结不起来');
  }

  /** Left lying on the door, it takes the finger that was meant to knock. */
  private _knockThroughWord(): void {
    if (overlaps(this.nodeLabel, this.nodeMenBegin)) this.onTouchMen();
  }

  onTouchMen(): void {
    // A second knock during a peek would start a rival scene on the same door and girl. Without
    // the word there is nothing left to knock for.
    if (this._peek?.isPlaying || !this.nodeLabel.active) return;
    const { nodeGirl: girl } = this;
    this._peek = cutScene(
      this,
      hush(this.nodeRole),
      sound(DOOR_SOUND),
      swingDoor(this, 'open'),
      appear(girl),
      on(girl, put({ opacity: 0 }), delay(0.3), fadeIn(0.3)),
      call(() => (this._bGirlShow = true)),
      call(() => remark(girl, '有话对我说吗？', 0.9)),
      delay(1.5),
      call(() => (this._bGirlShow = false)),
      on(girl, fadeOut(0.3)),
      swingDoor(this, 'close'),
      delay(0.3),
      vanish(girl),
    );
  }

  /**
   * Runs on each move of the drag, so the word is taken as soon as it touches the girl, without
   * being let go.
   */
  onTouchLabel(): void {
    const { nodeGirl: girl, nodeLabel: word, nodeMonster: monster } = this;
    if (this._bGirlShow && overlaps(word, girl)) this._takeTheWord();
    else if (overlaps(word, monster)) remark(monster, '就你一个，跟谁团结？');
  }

  private _takeTheWord(): void {
    const { nodeGirl: girl } = this;
    // Cleared first, or the next move of the same drag would take the word again.
    this._bGirlShow = false;
    // Without this the peek would go on to fade the girl out and shut the door during the visit.
    // The `!` holds because only a peek sets `_bGirlShow`.
    this._peek!.stop();
    this._thrown?.stop();
    const sendOne = call(() => this.genRole());
    cutScene(this, hush(girl), ...visit(this), forever(seq(delay(0.5), sendOne)));
  }

  // --- their friends

  genRole(): void {
    const { node1, nodeMonster: monster } = this;
    const friend = addCopy(node1, { opacity: 0 });
    // The goal is fixed when a friend sets out. Before the fight it is the monster's left edge,
    // give or take 50 px; afterwards it is the place of the brawl at x 70, thus 20 to 120.
    const goal =
      (this._bFight ? this.nodeYan.x : monster.x - monster.width / 2) + Tools.random(-50, 50);
    figureOf(friend)!.skin = Tools.randomArr(FRIENDS)!;
    cutScene(
      this,
      on(friend, fadeIn(0.3), delay(0.2)),
      walkTo(friend, goal),
      call(() => this._arrive(friend)),
    );
  }

  /**
   * Friends one to five find 0 to 4 others in the list, join them and keep the brawl visible. The
   * sixth finds 5: the brawl is hidden, he walks on and the monster is flung. Those after him only
   * walk on, as `_bFight` is already true.
   */
  private _arrive(friend: Node): void {
    const bGathers = this._allRoles.length < STALEMATE;
    this.nodeYan.active = bGathers;
    if (bGathers) {
      this._allRoles.push(friend);
      return;
    }
    this._walkOn(friend);
    if (!this._bFight) this.fightMonster();
  }

  /**
   * Destroys the friend once he has arrived at `FAR`; the row never ends, so copies would pile up
   * otherwise.
   */
  private _walkOn(friend: Node): void {
    cutScene(this, walkTo(friend, FAR), on(friend, destroySelf()));
  }

  // --- the monster

  fightMonster(): void {
    const { nodeMonster: monster } = this;
    this._bFight = true;
    cutScene(this, fling(monster, { to: MONSTER_LANDS }), delay(1), vanish(monster));
    // The sixth friend isn't in the list and has already been sent on by `_arrive`, so nobody
    // walks twice.
    for (const friend of this._allRoles) this._walkOn(friend);
  }

  /**
   * While `right` is locked no further throw begins, and `_thrown` keeps the scene it has.
   */
  private _rebuff(): void {
    if (!this.controls.isLocked('right')) this._thrown = throwBack(this);
  }
}
