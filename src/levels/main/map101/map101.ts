/*
 * Sets up five hiding places and ends the level when all five hiders are in the cage. Each hiding
 * place gets a method of its own that waits for the right touch and then uncovers its hider; from
 * there the Hider falls, walks to the cage and reports back through onCaged to the shared count.
 * The fifth differs: no touch uncovers him, and only the message of a hard cage fall sets him off.
 */
import {
  backOut,
  call,
  delay,
  forever,
  Label,
  type Node,
  NodeEvent,
  on,
  put,
  rotateTo,
  scaleTo,
  seq,
  tweenTo,
} from '@/engine';
import { bind, bindSeries, CustomTween, Tools } from '@/framework';
import { GameDoor } from '@/level/components/GameDoor';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  appear,
  cutScene,
  type DragRules,
  dragAndDrop,
  FADED,
  GROUND_Y,
  onLetGo,
  onTap,
  puff,
  remark,
  win,
  wobble,
} from '@/level/kit';
import { HudLevel } from '@/level/kit/hud/HudLevel';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { mgrSound } from '@/shell/sound/mgrSound';
import { Hider } from './Hider';

/** The upper edge of the lowest screen. */
const TOP = 288;
/** Pixels by which the fifth pulls himself out of reach. */
const DODGE = 100;
const SOUND = { grass: 220, cage: 130 };

/** 找到5个藏起来的Quibby. Two hide in the wood, two in the game's own furniture, and one has to be shaken down. */
export class map101 extends HudLevel {
  /**
   * In the order of their numbers, counted from 0: CC_nodeMonster1 is at index 0, and the one in
   * the sky at index 4.
   */
  nodeMonster = bindSeries(Hider);
  nodeDoorFalse = bind(GameDoor);
  nodeGrass = bind();
  nodeLabel = bind();
  nodeMask = bind();
  nodeCage = bind();
  labelCount = bind(Label);

  findCount = 0;

  /**
   * The order of the five names decides who hides where, and has to agree with the numbers in the
   * layout. The cage, 150 high, can be lifted to 288 - 75 = 213.
   */
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const [first, second, third, fourth, fifth] = this.nodeMonster;
    this._hideOnTheLabel(first);
    this._hideBehindTheDoor(second);
    this._hideInTheGrass(third);
    this._hideBehindTheWord(fourth);
    this._hangFromTheSky(fifth);
    for (const hider of this.nodeMonster) hider.onCaged = () => this._count();
    const ceiling = TOP - this.nodeCage.height / 2;
    letLift(this.nodeCage, { bounds: { bottom: GROUND_Y, top: ceiling }, miss: 'fall' });
    this.registerListeners({ [GameMsgStrs[GameMsgIds.boxFall]]: this.onMsgGameBoxFall });
  }

  // --- the hiding places

  private _hideOnTheLabel(hider: Hider): void {
    const label = this.nodeLv!;
    const ride = () => {
      // He sits on the label's upper edge until he is found. Without the test a later move of the
      // label would snatch him back from his fall or out of the cage.
      if (!hider.isFound) hider.node.setPosition(label.x, label.y + label.height / 2);
    };
    label.on(NodeEvent.positionChanged, ride);
    cutScene(this, delay(0.2), appear(hider.node));
    const bounds = {
      bottom: 0,
      // A getter, so that each read takes the view's height of that moment. It stays live because
      // letLift passes on the bounds object itself.
      get top() {
        return mgrDirector.fullHeight / 2 - label.height;
      },
    };
    // Every drag calls uncover again, which does nothing after the first time.
    letLift(label, { bounds, miss: 'stay', onStart: () => hider.uncover() });
  }

  private _hideBehindTheDoor(hider: Hider): void {
    const door = this.nodeDoorFalse;
    const fidget = call(() => wobble(door.node, null));
    door.node.color = FADED;
    // The door gives itself away with a wobble every 2.5 seconds, until it is tapped.
    door.node.runAction(forever(seq(delay(2.5), fidget)));
    onTap(door.node, () => {
      // The door opens once: its touch handler and its wobble go before the scene starts. He is
      // put to scale 0 before he appears, so he never shows at full size too early, and he can be
      // tapped only when he has grown.
      Tools.unregisterTouchHandler(door.node);
      door.node.stopAllActions();
      door.doOpen();
      cutScene(
        this,
        on(hider.node, put({ scale: 0 })),
        appear(hider.node),
        delay(0.3),
        on(hider.node, scaleTo(0.3, 1)),
        call(() => hider.uncover()),
      );
    });
  }

  private _hideInTheGrass(hider: Hider): void {
    const grass = this.nodeGrass;
    onTap(grass, () => {
      // The puff takes its place from the grass, 30 pixels above its foot, and then the grass
      // goes. Being inactive, it takes no second tap and no longer covers him.
      puff(grass, grass.convertToWorldSpaceAR({ x: 0, y: 30 }), SOUND.grass);
      grass.active = false;
      hider.uncover();
    });
  }

  private _hideBehindTheWord(hider: Hider): void {
    // One tap is enough: the handler goes first, then the word swings by 30 degrees about its left
    // end, where it is anchored, and bares the niche.
    onTap(this.nodeLabel, () => {
      Tools.unregisterTouchHandler(this.nodeLabel);
      cutScene(
        this,
        on(this.nodeLabel, rotateTo(0.1, 30).ease(backOut)),
        appear(this.nodeMask),
        call(() => hider.uncover()),
      );
    });
  }

  private _hangFromTheSky(hider: Hider): void {
    const { node } = hider;
    // His distance from the upper edge is kept, whatever the screen's height. Laid out at 262 he
    // hangs 288 - 262 = 26 below it; on a view 700 high, home gives 350 - 26 = 324.
    const depth = TOP - node.y;
    const home = () => mgrDirector.fullHeight / 2 - depth;
    const hang = () => {
      // Once he is found his height belongs to the fall, and a resize must not haul him up again.
      if (hider.isFound) return;
      // A dodge still under way would end at the old height, so it is stopped before he is moved.
      node.stopAllActions();
      node.y = home();
    };
    hang();
    this.registerListeners({ MSG_VIEW_RESIZE: hang });
    onLetGo(node, () => {
      // Worked out afresh rather than read from the node, which may be in the middle of a dodge;
      // otherwise quick touches would lift him by another 100 pixels each.
      const y = home();
      node.stopAllActions();
      node.runAction(seq(tweenTo(0.3, { y: y + DODGE }), delay(0.5), tweenTo(0.3, { y })));
      remark(this.nodeRole, '除非地面跳起来，\n不然他不会下来');
    });
  }

  // --- the cage

  /** It has been dropped from high enough. */
  onMsgGameBoxFall(): void {
    mgrSound.play(SOUND.cage);
    CustomTween.shake1(this.getCameraNode());
    // Further quakes are harmless to the count, since setOff does nothing for a hider who is
    // already found.
    const fall = call(() => this.nodeMonster[4].setOff());
    cutScene(this, delay(0.36), fall);
  }

  /**
   * A hider calls this on reaching the cage, before he waits for it to stand on the ground.
   */
  _count(): void {
    this.labelCount.text = `${++this.findCount}/${this.nodeMonster.length}`;
    // The test is for equality, so the hero's own count after the win, the sixth, doesn't start a
    // second win.
    if (this.findCount === this.nodeMonster.length) cutScene(this, win(1));
  }
}

/** It goes up and down: at first after a good pull, then at once. */
function letLift(thing: Node, { onStart, ...more }: DragRules): void {
  // The caller's rules come last and override these defaults. The object is kept in a variable
  // because its threshold changes later: 50 pixels for the first pull, 0 from then on.
  const rules: DragRules = { axis: 'y', threshold: 50, onTap: () => wobble(thing), ...more };
  rules.onStart = () => {
    rules.threshold = 0;
    onStart?.();
  };
  // This relies on dragAndDrop reading the threshold from this very object at each drag.
  dragAndDrop(thing, rules);
}
