import {
  AnimationClip,
  app,
  BoxCollider,
  CircleCollider,
  color,
  Graphics,
  Label,
  Mask,
  type PrefabChild,
  type PrefabElement,
  ProgressBar,
  RigidBody,
  RopeJoint,
  ref,
  ScreenFixed,
  Skeleton,
  Sprite,
} from '@/engine';
import { GameBodyMsg } from '@/level/components/GameBodyMsg';
import { GameBodyMsg2 } from '@/level/components/GameBodyMsg2';
import { GameClickBalloon1 } from '@/level/components/GameClickBalloon1';
import { GameClickTimeCount } from '@/level/components/GameClickTimeCount';
import { GameDoorActor } from '@/level/components/GameDoorActor';
import { GameDragHorizontal } from '@/level/components/GameDragHorizontal';
import { GameDragVertical } from '@/level/components/GameDragVertical';
import { GameFireMsg } from '@/level/components/GameFireMsg';
import { GameGraphics1 } from '@/level/components/GameGraphics1';
import { GamePassword1 } from '@/level/components/GamePassword1';
import { GamePasswordGroup } from '@/level/components/GamePasswordGroup';
import { GameRope } from '@/level/components/GameRope';
import { GameRope1 } from '@/level/components/GameRope1';
import { GameWaterMaker } from '@/level/components/GameWaterMaker';
import { GameWaterMaker2 } from '@/level/components/GameWaterMaker2';
import { WaterDrop } from '@/level/components/waterDrop';
import { GameMsgIds, GameMsgStrs } from '@/level/GameMsgIds';
import {
  CodeBlock,
  Crate,
  Figure,
  Ground,
  Hero,
  Key,
  Level,
  LockedExit,
  type PlaceName,
  Prop,
  Trigger,
} from '@/level/kit';
import { Caption } from '@/shell/debug/Frame';
import { GameBodySavePoint } from '@/stages/climbing/kit/run/GameBodySavePoint';
import { GameBodyTiggerAction } from '@/stages/climbing/kit/run/GameBodyTiggerAction';
import { GameBodyTriggerFire } from '@/stages/climbing/kit/run/GameBodyTriggerFire';
import { GameTouchEff } from '@/stages/differences/kit/GameTouchEff';
import { GameBee } from '@/stages/line/kit/GameBee';
import { GameBeeMaker } from '@/stages/line/kit/GameBeeMaker';
import { PhysicLine } from '@/stages/line/kit/PhysicLine';
import { GameDragPropToTarget } from '@/stages/paintings/kit/GameDragPropToTarget';
import { GameTaskTarget } from '@/stages/paintings/kit/GameTaskTarget';
import { GameTouchWord } from '@/stages/words/kit/sentence/GameTouchWord';
import { LevelStand } from '../kit/LevelStand';

const Note = ({ x, text }: { x: number; text: string }) => (
  <Caption text={text} x={x} y={-150} size={17} />
);

const Picture = ({ path, children }: { path: string; children?: PrefabChild }) => (
  <node>
    <Sprite path={`2d/${path}`} />
    {children}
  </node>
);

const DROP = new AnimationClip('drop', {
  tracks: {
    '': {
      y: [
        [0, 150],
        [0.5, -90],
        [1.5, -90],
        [2, 150],
      ],
    },
  },
});

const Triggers = () => (
  <>
    <node x={-60} y={-90} width={90} height={60}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyMsg2 msgIdIn={GameMsgIds.map1} msgIdOut={GameMsgIds.map2} />
      <Picture path="game/common/teleportMark" />
    </node>
    <Note x={-60} text="GameBodyMsg2" />
    <node x={110} y={-90} width={60} height={70}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameFireMsg />
      <Picture path="game/common/fire" />
    </node>
    <Note x={110} text="GameFireMsg" />
    <node x={270} y={-120} width={20} height={130} anchorY={0}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodySavePoint serialId={77} />
      <node anchorY={0}>
        <Sprite path="2d/game/common/savePole" />
      </node>
      <node name="flag" x={32} y={-60} anchorY={-1.2}>
        <Sprite path="2d/game/common/saveFlag" />
      </node>
    </node>
    <Note x={270} text="GameBodySavePoint" />
    <Trigger x={430} y={-60} name="trap" msgId={GameMsgIds.map3}>
      <GameBodyTiggerAction tagetNode={ref('saw')} animClips={DROP} count={-1} />
    </Trigger>
    <node name="saw" x={490} y={150}>
      <Sprite path="2d/game/common/saw" />
    </node>
    <Note x={450} text="GameBodyTiggerAction" />
    <node name="shot" x={700} width={40} height={40} active={false}>
      <RigidBody gravityScale={0} />
      <CircleCollider radius={16} sensor />
      <Picture path="game/common/bomb" />
    </node>
    <node name="muzzle" x={680} y={-100} angle={20} width={60} height={200}>
      <RigidBody type="static" />
      <BoxCollider sensor />
      <GameBodyTriggerFire fireNode={ref('muzzle')} targetNode={ref('shot')} fireCount={5} />
      <Picture path="game/common/pipe" />
    </node>
    <Note x={680} text="GameBodyTriggerFire" />
  </>
);

const Things = () => (
  <>
    <Crate x={850} push />
    <Note x={850} text="GamePushForward" />
    <Crate x={1010} drag breaksFrom={80} />
    <Note x={1010} text="GameDragBody GameBoxFall" />
    <node x={1160} y={0}>
      <Sprite path="2d/game/common/barrel" />
      <GameDragVertical />
    </node>
    <node x={1160} y={80}>
      <Sprite path="2d/game/common/chest" />
      <GameDragHorizontal />
    </node>
    <Note x={1180} text="GameDragVertical / Horizontal" />
    <Key x={1330} />
    <LockedExit x={1480} />
    <Note x={1420} text="GameKey GameDoorEnd" />
    <node name="knocker" x={1640} y={-120} width={124} height={146} anchorY={0}>
      <Sprite path="2d/game/common/doorWood" />
      <GameClickTimeCount />
    </node>
    <Note x={1640} text="GameClickTimeCount" />
    <node name="walker" x={1810} y={-120} width={104} height={138} anchorY={0}>
      <Skeleton path="skeleton/men" />
      <GameDoorActor spineRef={ref('walker', Skeleton)} />
    </node>
    <Note x={1810} text="GameDoorActor（按 2）" />
  </>
);

const Balloons = () => (
  <>
    <Figure who="monsterSmall" name="cargo1" x={2000}>
      <RigidBody fixedRotation />
      <BoxCollider density={0.1} />
    </Figure>
    <Figure who="monsterSmall" name="cargo2" x={2160} facesLeft>
      <RigidBody fixedRotation />
      <BoxCollider density={0.1} />
    </Figure>
    <node name="balloon" x={2000} y={110} width={56} height={76}>
      <RigidBody gravityScale={-0.4} fixedRotation linearDamping={1} />
      <CircleCollider radius={26} />
      <RopeJoint
        connectedBody={ref('cargo1', RigidBody)}
        anchor={{ x: 0, y: -36 }}
        connectedAnchor={{ x: 0, y: 80 }}
        maxLength={100}
      />
      <node name="hook" y={-36} width={4} height={100} anchorY={1}>
        <RigidBody type="static" />
        <BoxCollider width={10} height={100} offsetY={-50} sensor />
        <Sprite path="2d/game/common/string" />
        <GameRope1 targetNames={['cargo1', 'cargo2']} balloonNode={ref('balloon')} />
      </node>
      <Picture path="game/common/balloonRed" />
      <GameRope ropeNode={ref('hook')} />
      <GameClickBalloon1 jointRef={ref('balloon', RopeJoint)} ropeRef={ref('hook', GameRope1)} />
    </node>
    <Note x={2080} text="GameClickBalloon1 GameRope GameRope1" />
  </>
);

const Waters = () => (
  <>
    <node x={2330} y={60} width={76} height={64}>
      <Sprite path="2d/game/common/tap" />
      <GameWaterMaker2 prefabRef={WaterDrop({ target: 'pot' })} initPos={{ x: -22, y: -30 }} />
    </node>
    <node x={2480} y={60} width={76} height={64}>
      <Sprite path="2d/game/common/tap" />
      <GameWaterMaker targetNodeName="pot" initPos={{ x: -22, y: -34 }} speed={0} />
    </node>
    <Prop name="pot" picture="pot" x={2458}>
      <RigidBody type="static" />
      <BoxCollider sensor />
    </Prop>
    <Note x={2400} text="GameWaterMaker2  GameWaterMaker" />
  </>
);

const Bees = () => (
  <>
    <node name="bee" x={2720} y={90} width={44} height={34} active={false} group="actor">
      <RigidBody gravityScale={0} bullet />
      <BoxCollider width={36} height={26} density={0.2} />
      <node name="wingsUp" scale={-0.7} scaleY={0.7}>
        <Sprite path="2d/ui/map/h35" />
      </node>
      <node name="wingsDown" scale={-0.7} scaleY={0.7}>
        <Sprite path="2d/ui/map/h36" />
      </node>
      <GameBee
        nodeSprite1={ref('wingsUp')}
        nodeSprite2={ref('wingsDown')}
        followTarget={ref('CC_nodeRole')}
      />
      <GameBodyMsg msgId={GameMsgIds.map4} />
    </node>
    <node name="hive" x={2720} y={90}>
      <Sprite path="2d/game/common/barrel" />
      <GameBeeMaker prefabRef={ref('bee')} genCount={5} angleRange={[180, 360]} />
    </node>
    <Note x={2720} text="GameBeeMaker（按 1）" />
  </>
);

const Codes = () => (
  <>
    <CodeBlock name="code1" x={2900} digit={2} />
    <CodeBlock name="code2" x={2990} digit={1} />
    <Trigger name="lock" x={3100} y={-60} msgId={GameMsgIds.passwordDialog}>
      <GamePasswordGroup passwords={[ref('code1', GamePassword1), ref('code2', GamePassword1)]} />
      <Picture path="game/common/keypadSmall" />
    </Trigger>
    <Note x={2990} text="GamePassword1 GamePasswordGroup" />
  </>
);

const Taps = () => (
  <>
    <node name="wrong" x={3370} y={60} width={300} height={240} color={color('#ffe08a')}>
      <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
      <GameTouchEff nodeEff={ref('cross')} />
    </node>
    <node name="cross" active={false}>
      <Sprite path="2d/ui/common/cross" />
    </node>
    <node name="ring" active={false} width={90} height={90}>
      <Sprite path="2d/game/common/foundRing" type="filled" fillType="radial" fillStart={0.25} />
      <ProgressBar />
    </node>
    <node name="task" x={3300} y={90} width={60} height={60}>
      <Sprite path="2d/game/common/rose" />
      <GameTaskTarget findedEff={ref('ring')} />
    </node>
    <node x={3440} y={20} width={60} height={60}>
      <Sprite path="2d/game/common/sunflower" />
      <GameDragPropToTarget dragTarget={ref('task')} />
    </node>
    <Note x={3370} text="GameTouchEff GameTaskTarget GameDragPropToTarget" />
    <node x={3620} y={0} width={70} height={64}>
      <Sprite path="2d/ui/common/buttonWhite" type="sliced" />
      <GameTouchWord isDrag />
      <node color={color('#2b2340')}>
        <Label text="门" fontSize={34} />
      </node>
    </node>
    <Note x={3620} text="GameTouchWord" />
    <node name="house" x={3760} y={-56}>
      <Graphics lineWidth={4} fillColor={color('#ffd451')} strokeColor={color('#7a4b2f')} />
      <GameGraphics1 handle={ref('house', Graphics)} />
    </node>
    <Note x={3760} text="GameGraphics1" />
  </>
);

/** Strokes are drawn in the sky at the far end. */
const Strokes = () => (
  <>
    <node name="surface" x={4100} y={80} width={420} height={280}>
      <node name="ink">
        <Mask type="graphics" />
        <node name="pen" width={1200} height={700}>
          <Sprite path="2d/ui/common/singleColor" sizeMode="custom" />
        </node>
      </node>
      <PhysicLine mask={ref('ink', Mask)} spritePen={ref('pen', Sprite)} />
    </node>
    <Note x={4100} text="PhysicLine：在空中画一笔" />
  </>
);

/** Every component of the levels at work. The last message that was sent stands at the top. */
export class TestComponents extends LevelStand {
  override get length(): number {
    return 4100;
  }

  override makeLevel(place: PlaceName): PrefabElement {
    return (
      <Level name="TestComponents" place={place} open>
        <Ground to={4700} />
        <node name="message" y={240}>
          <ScreenFixed />
          <Label text="……" fontSize={26} outlineWidth={3} />
        </node>
        <Triggers />
        <Things />
        <Balloons />
        <Waters />
        <Bees />
        <Codes />
        <Taps />
        <Strokes />
        <Hero x={-290} bottomLimit={-1} aniNode={ref('walker')} />
      </Level>
    );
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    for (const message of Object.values(GameMsgStrs)) {
      app.events.on(message, () => this._tell(message), this);
    }
  }

  override onDestroy(): void {
    for (const message of Object.values(GameMsgStrs)) app.events.off(message, undefined, this);
    super.onDestroy();
  }

  private _tell(message: string): void {
    const label = this.find('message')?.getComponent(Label);
    if (label) label.text = message;
  }

  override onKeyDown(key: string): void {
    super.onKeyDown(key);
    if (key === '1') this.find('hive')?.getComponent(GameBeeMaker)?.tryStartMaker();
    if (key === '2') this.find('walker')?.getComponent(GameDoorActor)?.doFollowHero();
  }
}
