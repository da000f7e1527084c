/*
 * Has a spring throw the hero up and the first stroke send him back down at an angle. The spring's
 * message map1 replaces his speed with LAUNCH, and a touch of the stroke, reported as map2,
 * replaces it with REBOUND.
 */
import type { Node } from '@/engine';
import { bind } from '@/framework';
import { GameMsgIds, GameMsgStrs, type TriggerPayload } from '@/level/GameMsgIds';
import { cutScene, sound } from '@/level/kit';
import { boing, Somersault } from '@/sets/sky';
import { mgrDirector } from '@/shell/director/mgrDirector';
import { LineLevel } from '@/stages/line/kit';

/** px/s: off the spring, and off the first stroke. */
const LAUNCH = { x: 60, y: 1750 };
/**
 * Sideways he gets five times the speed of the launch, which carries him over to the door while he
 * falls.
 */
const REBOUND = { x: 300, y: -200 };
const SPRING_SOUND = 130;

/** The springs are far too strong. A ceiling sends the hero to the door instead of into space. */
export class map3016 extends LineLevel {
  nodeSpring = bind();

  override complaint = '爬不上去呀';
  override taunt = ['CC_nodeSpring', '我还没使劲呢~'] as const;
  override cheer = '这就到了？太空呢？';

  override init(): void {
    this._role.rightLimit = mgrDirector.width;
    this.context.gameSceneRef.hideBg();
    this.nodeRole.addComponent(Somersault);
    this.registerListeners({
      [GameMsgStrs[GameMsgIds.map1]]: this.onMsgGameMap1,
      [GameMsgStrs[GameMsgIds.map2]]: this.onMsgGameMap2,
    });
  }

  override onFirstStroke(stroke: Node): void {
    this.setOff();
    // The touch can only be wired up here, because the stroke does not exist yet in init. Later
    // strokes are not wired, so they send nobody down.
    this.reportTouch(stroke, GameMsgIds.map2);
  }

  onMsgGameMap1({ selfCollider }: TriggerPayload = {}): void {
    // Walking ends in both directions before the launch sets the speed.
    this.leftEnd();
    this.rightEnd();
    this._role.setSpeed(LAUNCH);
    // Relies on init having added the component.
    this.nodeRole.getComponent(Somersault)!.begin();
    // There are two springs, and the collider tells which one was hit. Without a payload the first
    // spring, nodeSpring, bounces.
    cutScene(this, sound(SPRING_SOUND), boing(selfCollider?.node ?? this.nodeSpring));
  }

  onMsgGameMap2(): void {
    this._role.setSpeed(REBOUND);
  }
}
