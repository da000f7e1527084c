import type { Collider, Contact, Node } from '@/engine';
import type { GameModel } from '@/framework';
import type { Harm } from './harms';

/** What levels, their parts and the game scene say to each other. Prefabs name a message by its id. */
export const GameMsgIds = {
  /** The level is won. */
  end: 1,
  passwordBack: 3,
  passwordDialog: 4,
  /** The level is lost. */
  dead: 5,
  water: 6,
  map1: 7,
  btnPause: 8,
  map2: 9,
  waterSwitch: 10,
  btnRestart: 11,
  boxFall: 12,
  keyOpenDoor: 13,
  openDoor: 14,
  keyTaked: 15,
  keyOpenDoor1: 16,
  fireBox: 17,
  iceGroud: 18,
  btnVoice: 19,
  bodyFall: 20,
  map3: 21,
  map4: 22,
  dragBodyEnd: 23,
  pauseEnd: 24,
  wrongClick: 25,
  drawLineEnd: 26,
  propFinded: 27,
  getTipFromPFinder: 28,
} as const;
export type GameMsgIds = (typeof GameMsgIds)[keyof typeof GameMsgIds];

/** The message of each id, as it is sent and heard: `sendMsg(GameMsgStrs[GameMsgIds.end])`. */
export const GameMsgStrs = {
  [GameMsgIds.end]: 'GAME_END',
  [GameMsgIds.passwordBack]: 'GAME_PASSWORD_BACK',
  [GameMsgIds.passwordDialog]: 'GAME_PASSWORD_DIALOG',
  [GameMsgIds.dead]: 'GAME_DEAD',
  [GameMsgIds.water]: 'GAME_WATER',
  [GameMsgIds.map1]: 'GAME_MAP1',
  [GameMsgIds.btnPause]: 'GAME_BTN_PAUSE',
  [GameMsgIds.map2]: 'GAME_MAP2',
  [GameMsgIds.waterSwitch]: 'GAME_WATER_SWITCH',
  [GameMsgIds.btnRestart]: 'GAME_BTN_RESTART',
  [GameMsgIds.boxFall]: 'GAME_BOX_FALL',
  [GameMsgIds.keyOpenDoor]: 'GAME_KEY_OPEN_DOOR',
  [GameMsgIds.openDoor]: 'GAME_OPEN_DOOR',
  [GameMsgIds.keyTaked]: 'GAME_KEY_TAKED',
  [GameMsgIds.keyOpenDoor1]: 'GAME_KEY_OPEN_DOOR1',
  [GameMsgIds.fireBox]: 'GAME_FIRE_BOX',
  [GameMsgIds.iceGroud]: 'GAME_ICE_GROUD',
  [GameMsgIds.btnVoice]: 'GAME_BTN_VOICE',
  [GameMsgIds.bodyFall]: 'GAME_BODY_FALL',
  [GameMsgIds.map3]: 'GAME_MAP3',
  [GameMsgIds.map4]: 'GAME_MAP4',
  [GameMsgIds.dragBodyEnd]: 'GAME_DRAG_BODY_END',
  [GameMsgIds.pauseEnd]: 'GAME_PAUSE_END',
  [GameMsgIds.wrongClick]: 'GAME_DFINDER_WRONG_CLICK',
  [GameMsgIds.drawLineEnd]: 'GAME_DRAW_LINE_END',
  [GameMsgIds.propFinded]: 'GAME_PROP_FINDED',
  [GameMsgIds.getTipFromPFinder]: 'GAME_PFINDER_TIP',
} as const;

/** What a trigger tells about what set it off; the fields depend on the kind of trigger. */
export interface TriggerPayload {
  selfCollider?: Collider;
  otherCollider?: Collider;
  contact?: Contact;
  /** The node that was tapped. */
  nodeName?: string;
  /** Of a loss: what has befallen the hero. */
  harm?: Harm;
}

/** A trigger may send any message of a level, so that each of these may come with its payload or bare. */
type Trigger = TriggerPayload | undefined;

declare module '@/framework' {
  interface Messages {
    GAME_END: Trigger;
    GAME_PASSWORD_BACK: { words: number[] };
    GAME_PASSWORD_DIALOG: Trigger;
    GAME_DEAD: Trigger;
    GAME_WATER: Trigger;
    GAME_MAP1: Trigger;
    GAME_BTN_PAUSE: undefined;
    GAME_MAP2: Trigger;
    GAME_WATER_SWITCH: (TriggerPayload & { bOpend?: boolean }) | undefined;
    GAME_BTN_RESTART: undefined;
    GAME_KEY_OPEN_DOOR: Trigger;
    GAME_OPEN_DOOR: Trigger;
    GAME_KEY_TAKED: Trigger;
    GAME_KEY_OPEN_DOOR1: Trigger;
    /** `star` when something begins to burn, `out` when it leaves the fire. */
    GAME_FIRE_BOX: { otherCollider: Collider; star?: boolean; out?: boolean };
    GAME_ICE_GROUD: Trigger;
    GAME_BTN_VOICE: undefined;
    GAME_MAP3: Trigger;
    GAME_MAP4: Trigger;
    GAME_DRAG_BODY_END: { node: Node };
    GAME_PAUSE_END: undefined;
    GAME_DFINDER_WRONG_CLICK: undefined;
    GAME_DRAW_LINE_END: undefined;
    GAME_PROP_FINDED: { taskId: number; gameModel: GameModel };
    GAME_PFINDER_TIP: undefined;
  }
}
