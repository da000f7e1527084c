/*
 * Runs a level in two phases. Walking into the false door plays a cutscene that opens the dialog
 * and makes the panel draggable only at its end; the close button reverses this and puts the hero
 * back at that door. Pulling the panel up instead moves ground, exit, key and hero behind it,
 * where the level can really be won. The running cutscene is kept so that the close button can't
 * cut into it, and a flag remembers that the hero is still in the doorway.
 */
import {
  type Action,
  Animation,
  all,
  assets,
  call,
  fadeOut,
  fadeTo,
  Label,
  meanwhile,
  moveTo,
  Node,
  on,
  seq,
  tweenTo,
  until,
} from '@/engine';
import {
  bind,
  type EventTouchEx,
  type PreloadEntry,
  registerTouchHandler,
  ScleableButton,
  unregisterTouchHandler,
} from '@/framework';
import { mapBase } from '@/level/bases/mapBase';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  type CutScene,
  cutScene,
  freeHero,
  lockHero,
  say,
  sound,
  turnTo,
  vanish,
  wobble,
} from '@/level/kit';
import { Confetti } from '@/shell/kit/Confetti';

const CLIPS = { open: '2d/animation/defaultDialogOpen', close: '2d/animation/defaultDialogClose' };
const SOUND = { win: 104, blind: 180 };
/** As dark as behind a true dialog. */
const SHADE = 123;
/** Pixels that the finger must go up, and the height to which the panel then rolls. */
const PULL = { least: 30, to: 230 };

/** 轻松惬意. Too easy: the door is false and so is the victory. The true ones are behind its panel. */
export class map052 extends mapBase {
  nodeDoorEnd1Spine = bind(GameDoor);
  nodeDialog = bind();
  nodeDialogMask = bind();
  nodeDialogWhole = bind(Animation);
  nodeConfetti = bind();
  buttonClose = bind(ScleableButton, this.onTouchButtonClose);
  nodeDialogDrag = bind();
  labelGoOn = bind(Label);
  nodeDialogDoorSpine = bind();
  nodeDialogRoleParent = bind();
  nodeDialogGroud = bind();
  nodeDialogGroundParent = bind();
  nodeKey = bind();
  nodeKeyParent = bind();
  nodeDoorEnd = bind();
  nodeDoorEndParent = bind();
  nodePlatForm0 = bind();
  nodePlatForm1 = bind();

  /**
   * Stays true until the sensor reports that the hero has left. After a close he stands in the
   * doorway again, and without this the dialog would open at once.
   */
  private _bEnterDoor = false;
  /** The dialog opens or closes. */
  private _change: CutScene | null = null;

  override _getPreloadRess(): PreloadEntry[] {
    const clips = Object.values(CLIPS).map((path) => ({ assetType: 'clip', path }));
    // _playClip only peeks at the loaded assets and relies on finding the clip, so both must be
    // loaded before the level starts.
    return [...super._getPreloadRess(), ...clips];
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: () => void (this._bEnterDoor = false),
    });
  }

  // --- the false victory

  /** He has come into the false doorway. */
  onMsgGameMap1(): void {
    if (this._bEnterDoor || this.nodeDoorEnd1Spine.bOpened) return;
    this._bEnterDoor = true;
    const door = this.nodeDoorEnd1Spine;
    // The cutscene polls this leaf's time, so the dialog waits until the door has opened fully.
    const leaf = door.spineRef!;
    door.doOpen();
    this._change = cutScene(
      this,
      lockHero(),
      on(this.nodeRole, all(moveTo(0.2, door.node.x, door.node.y), fadeOut(0.2))),
      until(() => leaf.getTime() >= leaf.duration),
      appear(this.nodeDialog),
      sound(SOUND.win),
      call(() => void this.nodeConfetti.addChild(new Node('scraps')).addComponent(Confetti)),
      all(on(this.nodeDialogMask, fadeTo(0.3, SHADE)), this._playClip(CLIPS.open)),
      call(() => registerTouchHandler(this.nodeDialogDrag, this.onTouchDragNode, this)),
    );
  }

  onTouchButtonClose(event: EventTouchEx): void {
    // While the dialog still opens or closes, a second cutscene would play its clip on the same
    // node and disturb the first.
    if (!event.isClick() || this._change?.isPlaying) return;
    // Taken off before the closing starts, so that the panel can't be pulled up on a dialog that
    // is about to vanish. The next opening registers it again.
    unregisterTouchHandler(this.nodeDialogDrag);
    this._change = cutScene(
      this,
      all(on(this.nodeDialogMask, fadeOut(0.3)), this._playClip(CLIPS.close)),
      call(() => this.nodeConfetti.destroyAllChildren()),
      vanish(this.nodeDialog),
      call(() => this.nodeDoorEnd1Spine.doClose()),
      this._stepOut(this.nodeDoorEnd1Spine.node),
      meanwhile(say(this.nodeRole, '咦，怎么还在这关？', { hold: 1.2 })),
    );
  }

  /**
   * Plays the clip on the whole dialog and ends when it does. If the animation has no state, it
   * counts as finished, so the sequence doesn't hang.
   */
  private _playClip(path: string): Action {
    const animation = this.nodeDialogWhole;
    const clip = assets.peek(path, 'clip')!;
    const play = () => {
      animation.addClip(clip);
      animation.play(clip.name);
    };
    return seq(
      call(play),
      until(() => !animation.state?.playing),
    );
  }

  /**
   * Works for both doors, the false one and the one behind the panel. They have different parents,
   * hence the world position. The opacity must come back because the hero faded out on entering,
   * and he is freed only once he stands there.
   */
  private _stepOut(door: Node): Action {
    const hero = this.nodeRole;
    const stand = () => {
      hero.worldPosition = door.worldPosition;
      hero.opacity = 255;
    };
    return seq(call(stand), freeHero());
  }

  // --- the panel

  onTouchDragNode(event: EventTouchEx): void {
    // Measured from where the finger came down, and only upwards: from y = 200, a move to 229 does
    // nothing yet and 230 opens the panel. A finger lifted before that gets the wobble instead.
    if (event.getLocation().y - event.getStartLocation().y >= PULL.least) this._openWorld();
    else if (event.name === 'ended') this._withstand();
  }

  private _withstand(): void {
    wobble(this.nodeDialogDrag);
    this.labelGoOn.text = '我是画的';
  }

  /**
   * Unregistering at the start keeps further moves of the same finger from running this again. The
   * things with bodies leave their inactive parent here, so they join the level at the moment when
   * the hero goes behind the panel too.
   */
  private _openWorld(): void {
    const hero = this.nodeRole;
    unregisterTouchHandler(this.nodeDialogDrag);
    this._setUp(this.nodeDialogGroud, this.nodeDialogGroundParent);
    this._setUp(this.nodeDoorEnd, this.nodeDoorEndParent);
    this._setUp(this.nodeKey, this.nodeKeyParent);
    hero.moveInto(this.nodeDialogRoleParent);
    turnTo(hero, 1);
    // The close button has to go as well: the hero is now inside the dialog and would vanish with
    // it. The bridge's platforms leave with it, and he steps out of the open door at the left of
    // the stage.
    cutScene(
      this,
      vanish(this.buttonClose.node, this.nodePlatForm0, this.nodePlatForm1),
      this._stepOut(this.nodeDialogDoorSpine),
      sound(SOUND.blind),
      on(this.nodeDialogDrag, tweenTo(0.3, { y: PULL.to })),
    );
  }

  /**
   * The empty places decide where things end up, such as the exit at x = 190 and the key at (-20,
   * 60) in the backstage. To move one of them, move its place.
   */
  private _setUp(thing: Node, place: Node): void {
    thing.setPosition(0, 0);
    thing.parent = place;
  }
}
