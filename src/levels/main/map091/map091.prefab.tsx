import { BoxCollider, type PrefabChild, RigidBody, ref, ScreenFixed, Skeleton } from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  AnswersTry,
  Board,
  CameraFollow,
  ExitDoor,
  Figure,
  FromAbove,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  Lively,
  OnBone,
  Picture,
  Platform,
  Prop,
  Retort,
  Title,
  Walls,
} from '@/level/kit';
import { Choice, ChoiceRow } from '@/level/kit/choices';
import { WantsBoth } from './map091.aside';
import { Blunderbuss, FoldingArm, LongMallet, Mallet, Sword } from './weapons';

/** Too high for one jump. */
const LEDGE = { x: 400, y: 84 };
const STEP = { x: 220, y: -14 };
const CHESTS = [-220, -10];
const END = 1152;

const Touched = () => (
  <>
    <RigidBody type="static" />
    <BoxCollider sensor />
    <GameBodyMsg msgId={GameMsgIds.map1} />
  </>
);

const Chest = ({ number, x, y = GROUND_Y }: { number: number; x: number; y?: number }) => (
  <node name={`CC_nodeBox${number}`} x={x} y={y} width={80} height={70} anchorY={0}>
    <Touched />
    <Skeleton path="skeleton/chest" animation="idle" />
    <AnswersTry />
  </node>
);

const OnShow = ({ name, x, children }: { name: string; x: number; children: PrefabChild }) => (
  <node name={name} x={x} y={150} width={100} height={130} active={false}>
    <Touched />
    <Picture path="2d/map091/halo" />
    <node x={-40} y={-18} angle={22}>
      {children}
    </node>
    <AnswersTry />
    <Retort line={'隔空取物？\n我可不会……'} by={ref('CC_nodeRole')} />
  </node>
);

const IN_HAND = {
  CC_nodeGun: Blunderbuss,
  CC_nodeWeapon2: Sword,
  CC_nodeSpecialWeapon1: FoldingArm,
  CC_nodeSpecialWeapon2: Mallet,
  CC_nodeSpecialWeapon3: LongMallet,
};

/** It sways on its button, as a loose thing does. */
const Icon = ({ number, children }: { number: number; children: PrefabChild }) => (
  <node name={`CC_nodeSpecialWeaponProp${number}`} y={18} width={120} height={84}>
    <node>
      <Lively sway={7} period={1.4} phase={number * 0.7} />
      {children}
    </node>
  </node>
);

const card = { width: 164, height: 130 };

export const map091 = (
  <Level name="map091" place="sunset" open>
    <Title text="决斗！！！" y={244} fontSize={46}>
      <ScreenFixed />
    </Title>
    <CameraFollow max={640} />
    <Walls end={END} />
    <Prop picture="2d/map091/banner" x={760} retort={'一对一！\n家伙随便带'} />
    <Ground to={END + 500} />
    <Platform {...LEDGE} />
    <Chest number={1} x={CHESTS[0]} />
    <Chest number={2} x={CHESTS[1]} />
    <Chest number={3} {...LEDGE} />
    <OnShow name="CC_nodeGunProp" x={CHESTS[0]}>
      <Blunderbuss />
    </OnShow>
    <OnShow name="CC_nodeWeaponProp2" x={CHESTS[1]}>
      <Sword />
    </OnShow>
    <Board name="CC_nodePlatform" {...STEP} active={false}>
      <FromAbove />
    </Board>
    <node name="CC_nodeMask" x={STEP.x - 40} y={STEP.y - 4} width={190} height={90}>
      <Picture path="2d/game/bg/cloud3">
        <Lively bob={3} breathe={0.02} />
      </Picture>
    </node>
    <ExitDoor x={1080} />
    <Figure name="CC_nodeRoleMonster" who="monster" x={935} scale={1.25} facesLeft>
      <LastWord line={'一寸长一寸强，\n你长了五米！'} how={{ at: { x: -10, y: 66 } }} />
      <Picture path="2d/map091/hat" y={12} scale={0.9}>
        <OnBone bone="maozi" />
      </Picture>
      <node angle={140}>
        <Picture path="2d/map091/katana" x={46} y={5} />
        <OnBone bone="chegngan2" />
      </node>
    </Figure>
    <WantsBoth />
    <Hero x={-390} />
    <Picture name="CC_nodeSlash" path="2d/map091/slash" y={GROUND_Y + 70} active={false} />
    {Object.entries(IN_HAND).map(([name, Weapon]) => (
      <node name={name} active={false}>
        <Weapon />
      </node>
    ))}
    <ChoiceRow y={-208}>
      <Choice name="CC_buttonSpecialWeapon1" x={-100} {...card} text="伸缩臂">
        <Icon number={1}>
          <node x={-38}>
            <FoldingArm />
          </node>
        </Icon>
      </Choice>
      <Choice name="CC_buttonSpecialWeapon2" x={100} {...card} text="大锤">
        <Icon number={2}>
          <node x={-40}>
            <Mallet />
          </node>
        </Icon>
      </Choice>
      <Choice name="CC_buttonSpecialWeapon3" x={0} {...card} text="伸缩大锤">
        <node x={-36} y={-4} scale={0.7}>
          <LongMallet />
        </node>
      </Choice>
    </ChoiceRow>
  </Level>
);
