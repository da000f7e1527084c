import { ref } from '@/engine';
import {
  ActionButton,
  Area,
  CardView,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Prop,
  Title,
} from '@/level/kit';
import { Furniture } from '@/level/kit/rooms';
import { Girlfriend } from '@/sets/girlfriend';
import { Sky } from './Sky';

const SOFA_X = -400;
const STOOL = 36;

interface ThingProps {
  name: string;
  picture: string;
  x: number;
  y?: number;
  active?: boolean;
}

/** Something that he can pick up. */
const Thing = ({ picture, ...at }: ThingProps) => (
  <Area {...at} width={70} height={70}>
    <Prop picture={picture} y={2} />
  </Area>
);

const OnStool = (thing: ThingProps) => (
  <>
    <Prop picture="2d/map148/stool" x={thing.x} />
    <Thing {...thing} y={GROUND_Y + STOOL} />
  </>
);

export const map148 = (
  <Level name="map148" place="lakeside" entry={false} cat={false}>
    <Title text="和小花一起赏月" x={-190} y={172} fontSize={46} />
    <Ground />
    <Sky />
    <Girlfriend x={SOFA_X} />
    <Area name="CC_nodeChair2" x={SOFA_X} width={170} />
    <Area name="CC_nodeChair1" x={-245} width={50}>
      <Furniture kind="chair" y={0} />
    </Area>
    <OnStool name="CC_nodeBingQiLin" picture="2d/map148/iceCream" x={-125} />
    <OnStool name="CC_nodeDaoZi" picture="2d/map148/knife" x={220} />
    <Thing name="CC_nodeLiuLian" picture="2d/map148/durian" x={390} />
    <Thing name="CC_nodeLiuLianLeft" picture="2d/map148/halfSoft" x={340} active={false} />
    <Thing name="CC_nodeLiuLianRight" picture="2d/map148/halfSpiky" x={440} active={false} />
    <Hero x={-20} />
    <ActionButton text="拿起" />
    <ActionButton name="CC_buttonPut" text="放下" />
    <ActionButton name="CC_buttonQie" icon="2d/map148/durian" text="切开" />
    <LastWord
      line={'谁家赏月\n带榴莲啊？！'}
      by={ref('CC_nodeRoleBlack')}
      how={{ at: { x: -16, y: 46 }, toThe: 'left' }}
    />
    {/* All this was for the moon. */}
    <CardView at={ref('CC_nodeChair1')} above={135} width={820} />
  </Level>
);
