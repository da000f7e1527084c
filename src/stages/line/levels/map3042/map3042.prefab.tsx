import { color, ref, Sprite } from '@/engine';
import { AnswersTry, CardView, ExitDoor, Ground, Picture, Plant, Retort, Sea } from '@/level/kit';
import { Afloat } from '@/level/kit/sea/Afloat';
import { Egg, Hint, LineStage, Pipe, ToAndFro, Ufo } from '@/stages/line/kit';
import { Coat } from './Coat';
import { SharksAtWork } from './map3042.aside';
import { Plank } from './Plank';

const SEA = -235;
/** All pipes meet out of sight, and two of them end just below the waves. */
const SEABED = -420;
const BELOW_WAVES = SEA - 40;
/** The pipe that comes out of the sea beside the door, and its outlet. */
const RISER = 140;
const OUTLET = { x: 250, y: 110 };

/** What the signs have to say for their pipes. */
const LINES = {
  orange: ['后面还有个字，\n不知被谁啃了', '是直达没错，\n直达门……啥？'],
  red: ['水温正好，\n一百度~', '七分钟，\n包熟！'],
  purple: ['不通……\n不通啥来着？', '我剩下的字，\n漂在海里呢'],
};

interface TubeProps {
  x: number;
  top: number;
  by: string;
  lines: string[];
}

/** What a finger finds of a pipe, down to the water. */
const Tube = ({ x, top, by, lines }: TubeProps) => (
  <node x={x} y={top} width={96} height={top - SEA - 20} anchorY={1}>
    <AnswersTry />
    <Retort line={lines} by={ref(by)} />
  </node>
);

const Steam = ({ x, y }: { x: number; y: number }) => (
  <node x={x} y={y}>
    <Picture path="2d/map3042/steam" anchorY={0}>
      <ToAndFro axis="y" from={-4} to={6} seconds={0.9} />
    </Picture>
  </node>
);

export const map3042 = (
  <LineStage name="map3042" title="哪来的水管2" place="rain">
    <Ground name="CC_nodeGroud" from={290} y={-40} />
    <Plant kind="bush" x={490} y={-40} />
    <ExitDoor x={400} y={-40}>
      <Retort line={['你打算从哪根管子来？', '牌子没写全，\n可别怪我~']} />
    </ExitDoor>
    <Steam x={-170} y={-8} />
    <Steam x={-440} y={SEA + 4} />
    <Pipe
      paint="purple"
      through={[
        [-50, -44],
        [-50, SEABED],
        [RISER, SEABED],
        [RISER, OUTLET.y],
        [OUTLET.x, OUTLET.y],
      ]}
      spits={260}
    />
    <Pipe
      paint="red"
      through={[
        [-170, -10],
        [-170, SEABED],
        [-440, SEABED],
        [-440, BELOW_WAVES],
      ]}
      spits={520}
    />
    <Pipe
      paint="orange"
      through={[
        [-330, 30],
        [-330, SEABED],
        [226, SEABED],
        [226, BELOW_WAVES],
      ]}
      spits={560}
    />
    <node name="coat" zIndex={1}>
      <Coat foot={{ x: RISER, y: -160 }} outlet={OUTLET} />
      <node {...OUTLET} width={96} height={28} anchorY={1} angle={-90} color={color('#f59a2f')}>
        <Sprite path="2d/game/line/collar" />
      </node>
      <node name="paint" x={RISER} y={-70} width={80} height={40} />
      <Tube
        x={RISER}
        top={110}
        by="paint"
        lines={['别摸！\n油漆还没干！', '你看，\n手上全是橙色~']}
      />
    </node>
    <Tube x={-330} top={30} by="signOrange" lines={LINES.orange} />
    <Tube x={-170} top={-10} by="hotWater" lines={LINES.red} />
    <Tube x={-50} top={-44} by="signPurple" lines={LINES.purple} />
    <Plank name="signOrange" x={-330} y={-50} width={92} text="直达门" bitten="right">
      <Retort line={LINES.orange} />
    </Plank>
    <Plank name="hotWater" x={-170} y={-86} width={70} text="热水">
      <Retort line={LINES.red} />
    </Plank>
    <Plank name="signPurple" x={-50} y={-120} width={70} text="不通" bitten="right">
      <Retort line={LINES.purple} />
    </Plank>
    <node name="sea" zIndex={1}>
      <Sea y={SEA} sharks={[236, -400]}>
        <Plank name="wordTooth" x={-250} y={20} angle={-14} width={44} text="牙" bitten="left">
          <Afloat />
          <Retort line="谁把我啃下来的？" />
        </Plank>
        <Plank name="wordShark" x={44} y={20} angle={10} width={66} text="鲨鱼" bitten="left">
          <Afloat />
          <Retort line={'我是块牌子，\n不咬蛋~'} />
        </Plank>
      </Sea>
    </node>
    <SharksAtWork />
    <Ufo x={-300} y={122} />
    <Egg />
    {/* The painter still waits below the door. */}
    <CardView at={ref('shark')} above={130} width={740} />
    <Hint
      first={[
        [-384, 78],
        [-126, 14],
      ]}
    />
  </LineStage>
);
