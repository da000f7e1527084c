/*
 * Builds a hill with a ditch in it, a lower meadow to the right with the hive, and a burrow that
 * joins the two. The heights and edges below are shared by the ground, the pit, the backdrop and
 * the hint, so a change to one moves them together. The parcel waits inactive on the hill until
 * the scene after the win shows it.
 */
import { Animation, AnimationClip, color, ref, Sprite } from '@/engine';
import { AnswersTry, CardView, Ground, Picture, Pit, Plant, Prop, Retort } from '@/level/kit';
import { HIVE, Hint, Hive, LineStage, Walker } from '@/stages/line/kit';
import { Parcel } from './map3050.aside';

const HILL = -104;
const MEADOW = -234;
const DITCH = { from: -110, to: 110 };
/** Where the hill ends. From there a burrow leads into the ditch. */
const SLOPE = 250;
/**
 * Height of the burrow. The hill above it is -104 + 234 - 58 = 72 deep, so its underside lies at
 * -176, which is 58 above the floor of the ditch.
 */
const BURROW = 58;
const PARCEL = 130;
/**
 * The hub of the sails, at (-330, 93). The mill itself takes only the x and stands on the hill.
 */
const MILL = { x: -330, y: HILL + 197 };

const MILLER = ['我只吹风，不管蜂~', '呼——呼——'];

/**
 * One full turn in five seconds: -360 looks the same as 0, so the loop shows no jump.
 */
const TURNING = new AnimationClip('turning', {
  wrap: 'loop',
  tracks: {
    '': {
      angle: [
        [0, 0],
        [5, -360],
      ],
    },
  },
});

/**
 * The sky node hangs straight above the hero, because the level tests whether a stroke crosses
 * between the two. The hint runs over the ditch at -80, then turns down at 86, just short of the
 * burrow's mouth at 110, and ends at -200 near the floor. One stroke thus shuts both ways in.
 */
export const map3050 = (
  <LineStage name="map3050" title="小心蜜蜂！" place="farm" pits={false}>
    <Prop name="mill" picture="2d/map3050/mill" x={MILL.x} y={HILL} retort={MILLER} />
    <Pit from={DITCH.from} to={SLOPE - 14} y={HILL} />
    {/* Against bare pit walls a dark stroke is hard to see. */}
    <node
      x={(DITCH.from + SLOPE + 3) / 2}
      y={HILL}
      width={SLOPE + 3 - DITCH.from}
      height={HILL - MEADOW}
      anchorY={1}
      zIndex={-79}
      color={color('#d9a071')}
      opacity={150}
    >
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
    </node>
    <Ground to={DITCH.from} y={HILL} />
    <Ground from={DITCH.from} to={SLOPE} y={MEADOW} flush bare />
    <Ground from={DITCH.to} to={SLOPE} y={HILL} depth={HILL - MEADOW - BURROW} />
    <Ground from={SLOPE} y={MEADOW} flush />
    <Prop picture="fence" x={-460} y={HILL} />
    <Plant kind="sunflower" x={180} y={HILL} />
    <node name="CC_nodeHat" {...MILL} scale={0.86}>
      <Picture path="2d/map3050/sails">
        <AnswersTry />
        <Retort line={MILLER} by={ref('mill')} />
      </Picture>
      <Animation defaultClip={TURNING} playOnLoad />
    </node>
    <Prop picture="2d/map3050/trail" x={242} y={MEADOW + 3} />
    <Prop picture="2d/game/line/honey" x={66} y={MEADOW}>
      <Retort line={['我捡的！……从蜂窝里', '有点漏，不要紧~']} by={ref('CC_nodeRole')} />
    </Prop>
    <node name="CC_nodeSky" x={-10} y={HILL + 300} />
    <Walker x={-10} y={MEADOW} />
    <Hive x={430} y={MEADOW + HIVE.foot} stands angles={[150, 180]} />
    {/* Comes after the win. */}
    <Prop name="CC_nodeParcel" picture="2d/map3050/parcel" x={PARCEL} y={HILL} active={false} />
    <Parcel />
    {/* Down to him, and up to his doorstep. */}
    <CardView at={ref('map3050')} above={-110} width={700} />
    <Hint
      first={[
        [-160, HILL + 24],
        [86, HILL + 24],
        [86, MEADOW + 34],
      ]}
    />
  </LineStage>
);
