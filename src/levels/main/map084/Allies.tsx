import {
  type Action,
  all,
  backOut,
  call,
  color,
  delay,
  fadeOut,
  forever,
  later,
  meanwhile,
  moveTo,
  type Node,
  on,
  quadIn,
  rotateBy,
  scaleTo,
  seq,
} from '@/engine';
import {
  Figure,
  facingOf,
  figureOf,
  GROUND_Y,
  Lively,
  OnBone,
  Picture,
  play,
  sound,
} from '@/level/kit';
import { Gun, launchFrom, shoot } from '@/sets/guns';
import { screen } from '@/shell/frame/screen';

/** In the order of their entrance: where each pops up, and the seconds between his shots. */
const ALLIES = [
  { who: 'customer', skin: 'normal1', cape: '#f0524f', x: 15, y: 0, every: 0.3 },
  { who: 'girl', skin: 'normal', cape: '#8466cf', x: -110, y: -20, every: 0.4, facesLeft: true },
  { who: 'customer', skin: 'normal2', cape: '#ffc640', x: 165, y: -20, every: 0.5, backEvery: 0.7 },
  { who: 'customer', skin: 'normal3', cape: '#3d8ad8', x: -428, y: GROUND_Y, every: 0.6 },
];
const ENTRANCE_SOUND = 181;
/** px/s, and how far beyond the screen's edge their shots go. */
const SHOTS = { speed: 400, beyond: 200 };

/** The four heroes, unseen until they `arrive`. */
export const Allies = () => (
  <>
    <Picture name="CC_spriteHero" path="2d/map084/burst" x={25} y={30} scale={0} />
    {ALLIES.map(({ who, skin, cape, x, y, facesLeft, backEvery }, i) => (
      <node name={`CC_nodeHero${i + 1}`} x={x} y={y} scale={0}>
        <node y={52} scaleX={facesLeft ? -1 : 1}>
          <Picture path="2d/map084/cape" anchorX={0.92} anchorY={0.95} color={color(cape)}>
            <Lively sway={7} period={0.6} />
          </Picture>
        </node>
        <Figure who={who} skin={skin} y={0} facesLeft={facesLeft} animation="faliang">
          <Picture path="2d/part/30008" y={15}>
            <OnBone bone="mojing" />
          </Picture>
          <Gun>
            <OnBone bone="chegngan2" />
          </Gun>
          {!!backEvery && (
            <node x={-30} y={36} scaleX={-1}>
              <Gun />
              <OnBone bone="hang01" />
            </node>
          )}
        </Figure>
      </node>
    ))}
  </>
);

/** They pop up one after another, land, and never stop firing. */
export function arrive(heroes: Node[], burst: Node, shots: Node): Action[] {
  const popUp = (node: Node) => on(node, scaleTo(0.15, 1).ease(backOut));
  const shadows = (picture: string | null) =>
    call(() => {
      for (const hero of heroes) figureOf(hero)!.setAttachment('shadow', picture);
    });
  return [
    shadows(null),
    meanwhile(popUp(burst), on(burst, rotateBy(1.1, 20), fadeOut(0.3))),
    ...heroes.flatMap((hero) => [sound(ENTRANCE_SOUND), popUp(hero)]),
    delay(0.5),
    all(...heroes.map((hero) => on(hero, moveTo(0.3, hero.x, GROUND_Y).ease(quadIn)))),
    shadows('shadow'),
    ...heroes.flatMap((hero, i) => openFire(hero, ALLIES[i], shots)),
  ];
}

function openFire(
  hero: Node,
  { every, backEvery }: (typeof ALLIES)[number],
  shots: Node,
): Action[] {
  const flight = (side: 1 | -1) => ({
    side,
    speed: SHOTS.speed,
    reach: screen.width / 2 + SHOTS.beyond - side * hero.x,
  });
  const loop = (seconds: number, shot: Action) => meanwhile(forever(seq(delay(seconds), shot)));
  const ahead = later(() => shoot(hero, shots, flight(facingOf(hero)), 0));
  const overHisBack = call(() => launchFrom(hero, shots, flight(-1)));
  return [
    play(hero, 'qiang_idle'),
    loop(every, ahead),
    ...(backEvery ? [loop(backEvery, overHisBack)] : []),
  ];
}
