/*
 * Builds the ring: the crowd, the numbered discs of the line-up, the machine, the contestants and
 * a row of three buttons. `PLACES` sets where discs and contestants stand at first; the level
 * class then moves the contestants about. That class and the scripted plays find the nodes by
 * their `CC_` names, so a rename has to be made there too.
 */
import { color, Label, ref } from '@/engine';
import {
  AnswersTry,
  CardView,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Picture,
  Retort,
  Title,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { RollingNumber } from '@/level/kit/counter';
import { Room } from '@/level/kit/rooms';
import { INK } from '@/shell/kit/pieces';
import { Girl, Judge, Monster, PLACES, Player } from './cast';
import { Ringside } from './map115.aside';

/**
 * The gap between 75 and 345 leaves room for the machine at 230.
 */
const AUDIENCE = [-450, -375, -300, -225, -150, -75, 0, 75, 345, 420];

/**
 * The bag has two pictures, one of them hidden, and a punch swaps them for the length of the
 * swing. Pole and bag share a parent, so they turn together.
 */
const Machine = ({ x }: { x: number }) => (
  <node name="CC_nodeShaBao" x={x} y={GROUND_Y} width={130} height={230} anchorY={0}>
    <AnswersTry />
    <Retort line={'哎哟！\n用拳头，别用手指'} />
    <Picture path="2d/map115/machine" anchorY={0} />
    <node name="CC_labelScore" y={192} color={color('#7dffb0')}>
      <Label text="0" fontSize={40} />
      <RollingNumber />
    </node>
    <node name="CC_nodeShaBaoAll" y={10}>
      <Picture path="2d/map115/pole" anchorY={0} scaleY={0.6} />
      <node name="CC_nodeShaBaoCenter" y={56} width={60} height={66}>
        <Picture name="CC_nodeShaBaoWell" path="2d/map115/bag" />
        <Picture name="CC_nodeShaBaoBad" path="2d/map115/bagHit" active={false} />
      </node>
    </node>
  </node>
);

/**
 * The skins run normal, normal1, normal2, normal3 and round again, because 0 becomes an empty
 * suffix. Button n stands (n - 2) * 130 from the middle of the row: -130, 0, 130.
 */
export const map115 = (
  <Level name="map115" place="stage" entry={false} cat={false}>
    <Room picture="2d/map115/arena" />
    <Title text="谁能打到100分" y={200} />
    <node name="CC_nodeAudience">
      {AUDIENCE.map((x, i) => (
        <Figure
          who="customer"
          skin={`normal${i % 4 || ''}`}
          x={x}
          y={28}
          scale={0.62}
          facesLeft={x > 230}
        />
      ))}
    </node>
    <Ground />
    {PLACES.slice(0, 3).map((x, i) => (
      <Picture path="2d/ui/common/btnRoundYellow" x={x} y={GROUND_Y - 17} scale={0.55}>
        <node y={3} color={INK}>
          <Label text={String(i + 1)} fontSize={42} />
        </node>
      </Picture>
    ))}
    <Machine x={230} />
    <Monster name="CC_nodeMonster" x={PLACES[1]} />
    <Player name="CC_nodePlayer" x={PLACES[2]} />
    <Judge name="CC_nodeJudge" x={PLACES[3]} facesLeft />
    <Girl name="CC_nodeGirl" x={PLACES[4]}>
      <Retort line="我就看个热闹" />
    </Girl>
    <Ringside />
    <Hero x={-430} />
    <ChoiceRow x={-50} pads="leave">
      {[1, 2, 3].map((n) => (
        <Choice name={`CC_buttonPlayer${n}`} x={(n - 2) * 130} width={118} height={116} />
      ))}
    </ChoiceRow>
    <CardView at={ref('CC_nodeShaBao')} above={110} />
  </Level>
);
