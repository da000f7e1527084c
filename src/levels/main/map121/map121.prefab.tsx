import { ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  ActionButton,
  AnswersTry,
  Figure,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  OnBone,
  Picture,
  Retort,
  Title,
  Trigger,
} from '@/level/kit';
import { Room } from '@/level/kit/rooms';
import { Dial, DialFace } from '@/level/kit/timing';
import { AdPanel } from './Advert';

const GEAR_X = -330;
const BOX_X = -200;
const MOUND_X = 300;
/** Where his words leave the advert above him in sight. */
const BESIDE = { at: { x: -66, y: 36 }, toThe: 'left' } as const;
const CAP = '2d/part/10004';

export const map121 = (
  <Level name="map121" entry={false} cat={false}>
    <Room picture="2d/map121/ballpark" />
    <Title text="棒球对决" y={232} />
    <AdPanel />
    <Ground />
    {[BOX_X, MOUND_X].map((x) => (
      <Picture path="2d/map121/plate" x={x} y={GROUND_Y + 2} anchorY={1} />
    ))}
    <Picture
      name="CC_nodeAttachHand"
      path="2d/map121/bat"
      x={GEAR_X + 44}
      y={GROUND_Y + 10}
      angle={70}
      anchorX={0.12}
    >
      <AnswersTry />
    </Picture>
    <Picture name="CC_nodeHat" path={CAP} x={GEAR_X} y={GROUND_Y + 8}>
      <AnswersTry />
    </Picture>
    <Trigger name="gear" x={GEAR_X} height={900} width={20} msgId={GameMsgIds.map3} count={1} />
    <Trigger name="box" x={BOX_X - 25} height={900} width={20} msgId={GameMsgIds.map1} count={1} />
    <Figure name="CC_nodeMonster" who="monster" x={MOUND_X} facesLeft>
      <Picture path={CAP}>
        <OnBone bone="maozi" />
      </Picture>
      <Retort line="我的球，谁也打不着！" how={BESIDE} />
    </Figure>
    <Hero x={-440} />
    <Picture
      name="CC_nodeAimLine"
      path="2d/map121/aim"
      x={BOX_X + 30}
      y={GROUND_Y + 70}
      anchorX={0}
      anchorY={0}
      active={false}
    />
    <Picture name="CC_nodeBall" path="2d/map121/ball" active={false} />
    <Dial>
      <DialFace path="2d/map121/dial" />
    </Dial>
    <ActionButton name="CC_buttonShoot" text="挥棒" replacesJump />
    <LastWord
      line={'哎哟……那床垫\n也给我一张'}
      by={ref('CC_nodeMonster')}
      how={{ at: { x: 0, y: 56 }, toThe: 'left' }}
    />
  </Level>
);
