import { ref } from '@/engine';
import {
  AnswersTry,
  Figure,
  Flicker,
  GROUND_Y,
  Ground,
  Hero,
  Level,
  Lively,
  Picture,
  Retort,
  Title,
  WarningMark,
} from '@/level/kit';
import { FURNITURE, Furniture } from '@/level/kit/rooms';
import { Bed, DREAM, DREAMER_X, DreamCloud } from '@/sets/bed';
import { WOOD_WIDTH } from './map105';
import { HotNight } from './map105.aside';

/** Where the fan belongs. */
const SPOT = { x: 432, y: GROUND_Y + FURNITURE.nightstand.top };

const Reach = ({ name }: { name: string }) => (
  <node name={name} width={56} height={80} anchorY={0} />
);

/** It waddles, and it is the only one of them that is of any use. */
const Fan = () => (
  <node name="CC_nodeMonster2" width={120} height={140} anchorY={0} active={false}>
    <Reach name="CC_nodeMonsterArea2" />
    <node name="CC_nodeMonsterSpine2">
      <node>
        <Lively sway={6} breathe={0.03} period={0.4} />
        <Picture path="2d/map105/fanFoot" x={3} anchorY={0} />
        <Picture path="2d/map105/cage" y={80} />
        <Picture name="CC_nodeBlades" path="2d/map105/blades" y={80} />
        <Picture name="CC_nodeGrin" path="2d/map105/grin" x={-3} y={78} />
      </node>
    </node>
  </node>
);

const Nightmare = () => (
  <DreamCloud>
    <Picture path="2d/map105/sky" />
    <node name="CC_nodeLoopAll">
      {[-1, 0, 1].map((i) => (
        <Picture
          path="2d/map105/wood"
          x={i * WOOD_WIDTH}
          width={WOOD_WIDTH + 1}
          height={DREAM.height}
        />
      ))}
    </node>
    <node name="CC_nodeRoleTemp" x={-200} y={DREAM.ground}>
      <Reach name="CC_nodeRoleTempArea" />
      <Figure name="CC_nodeRoleTempSpine" who="quibbet" y={0} />
    </node>
    <node name="CC_nodeMonsterParent" x={215} y={DREAM.ground}>
      <node name="CC_nodeMonster1" active={false}>
        <Reach name="CC_nodeMonsterArea1" />
        <Figure
          name="CC_nodeMonsterSpine1"
          who="monster"
          animation="shengqi_walk"
          y={0}
          scale={1.3}
          facesLeft
        />
      </node>
      <Fan />
      <node name="CC_nodeMonster3" active={false}>
        <Reach name="CC_nodeMonsterArea3" />
        <node name="CC_nodeMonsterSpine3">
          <Picture name="CC_nodeMonsterSprite3" path="2d/game/common/saw" y={45} scale={1.2} />
          <Picture path="2d/map105/grin" y={43} />
        </node>
      </node>
    </node>
    <WarningMark x={150} y={-40} />
  </DreamCloud>
);

export const map105 = (
  <Level name="map105" place="bedroom" scrolls entry={false} cat={false}>
    <Picture path="2d/map105/nightWindow" x={-378} y={100}>
      <AnswersTry />
      <Retort line="外面一丝风也没有，睡吧" by={ref('CC_nodeRole')} />
    </Picture>
    <Ground />
    <node name="CC_nodeMonsterCorrectArea" x={SPOT.x} y={SPOT.y + 56} width={170} height={190}>
      <Picture path="2d/map105/ring" />
      <AnswersTry />
      <Retort line="风扇原来就放在这儿" by={ref('CC_nodeRole')} />
    </node>
    <Furniture kind="nightstand" x={SPOT.x} />
    <Picture path="2d/map105/socket" x={SPOT.x + 56} y={GROUND_Y + 28} />
    <Furniture kind="wardrobe" x={220}>
      <Retort line={'柜子里没有，\n做梦都想找到它'} by={ref('CC_nodeRole')} />
    </Furniture>
    <Furniture kind="floorLamp" x={-130}>
      <Retort line={'开着灯，\n噩梦也照来'} />
    </Furniture>
    <Bed x={DREAMER_X} />
    <Hero x={20} />
    <HotNight />
    <Nightmare />
    <node zIndex={41}>
      <Title text="噩梦惊魂" y={240} />
    </node>
    <node name="CC_nodeMonsterTempParent" {...SPOT} zIndex={43} />
    <node name="CC_nodeWind" x={SPOT.x - 90} y={30} zIndex={44} active={false}>
      <Flicker every={0.1} />
      <Picture path="2d/map105/wind" />
    </node>
  </Level>
);
