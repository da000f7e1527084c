import { color, Label } from '@/engine';
import {
  AnswersTry,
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

/** x of each, and what he calls out. */
const AUDIENCE: [x: number, line: string][] = [
  [-450, '加油加油！'],
  [-375, '我押紫毛的！'],
  [-300, '打它！打它！'],
  [-225, '上回有人打到99，\n哭了一晚上'],
  [-150, '挡着我了！'],
  [-75, '我上我也行，\n就是今天腰疼'],
  [0, '谁的火气大，\n谁的手劲大！'],
  [75, '爆米花吃完了，\n还没见过100分'],
  [345, '裁判，你帽子歪了！'],
  [420, '气球好可怜哦'],
];

const Machine = ({ x }: { x: number }) => (
  <node name="CC_nodeShaBao" x={x} y={GROUND_Y} width={130} height={230} anchorY={0}>
    <AnswersTry />
    <Retort line={['哎哟！\n用拳头，别用手指', '手指戳的不算分']} />
    <Picture path="2d/map115/machine" anchorY={0} />
    <node name="CC_labelScore" y={192} width={108} height={64} color={color('#7dffb0')}>
      <AnswersTry />
      <Retort line={'三位数我还没\n机会亮过呢'} />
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

export const map115 = (
  <Level name="map115" place="stage" entry={false} cat={false}>
    <Room picture="2d/map115/arena" />
    <Title text="谁能打到100分" y={200} />
    <node name="CC_nodeAudience">
      {AUDIENCE.map(([x, line], i) => (
        <Figure
          who="customer"
          skin={`normal${i % 4 || ''}`}
          x={x}
          y={28}
          scale={0.62}
          facesLeft={x > 230}
        >
          <Retort line={line} />
        </Figure>
      ))}
    </node>
    <Ground />
    {PLACES.slice(0, 3).map((x, i) => (
      <Picture
        name={`number${i + 1}`}
        path="2d/ui/common/btnRoundYellow"
        x={x}
        y={GROUND_Y - 17}
        scale={0.55}
      >
        <node y={3} color={INK}>
          <Label text={String(i + 1)} fontSize={42} />
        </node>
      </Picture>
    ))}
    <Machine x={230} />
    <Monster name="CC_nodeMonster" x={PLACES[1]}>
      <Retort line={'1号呢？不敢来了？'} />
    </Monster>
    <Player name="CC_nodePlayer" x={PLACES[2]}>
      <Retort line={'1号的位置空着，\n就差你了！'} />
    </Player>
    <Judge name="CC_nodeJudge" x={PLACES[3]} facesLeft>
      <Retort line={'1号站好，\n比赛才开始！'} />
    </Judge>
    <Girl name="CC_nodeGirl" x={PLACES[4]}>
      <Retort line={['我就看个热闹，\n1号不是你吗？', '1号位空着呢，\n看我干嘛？']} />
    </Girl>
    <Hero x={-430} />
    <ChoiceRow x={-50} y={-220} pads="leave">
      {[1, 2, 3].map((n) => (
        <Choice name={`CC_buttonPlayer${n}`} x={(n - 2) * 130} width={118} height={116} />
      ))}
    </ChoiceRow>
  </Level>
);
