import { Label, ScreenFixed, Sprite } from '@/engine';
import {
  CameraFollow,
  Figure,
  GROUND_Y,
  Hero,
  Level,
  OnBone,
  Picture,
  Prop,
  Walls,
} from '@/level/kit';
import { GunProp, PullDoor } from '@/sets/guns';
import { INK } from '@/shell/kit/pieces';
import { Inside } from './Inside';
import { TankBrags } from './map109.aside';
import { HULL, TANK_X, Tank } from './Tank';
import { Train } from './Train';
import { Wreck } from './Wreck';

const DOOR_X = -428;

export const map109 = (
  <Level name="map109" title="深入敌后" place="sunset" open entry={false} cat={false}>
    <node name="CC_nodeFollow">
      <CameraFollow max={640} />
    </node>
    <Walls end={1152} />
    <Train />
    <Prop picture="2d/map109/boxcar" x={DOOR_X - 150}>
      <node x={150} y={168} color={INK}>
        <Label text="怪物休息室" fontSize={25} />
      </node>
    </Prop>
    <PullDoor x={DOOR_X} />
    <Prop picture="2d/map109/sandbags" x={120} />
    <Prop picture="barrel" x={400} />
    <GunProp x={-150} coolDown={0.3} />
    <node name="CC_node1">
      <Tank />
      <TankBrags />
      <Wreck />
      <node name="CC_nodeTankRolePos1" x={TANK_X - 150} y={GROUND_Y + HULL.height + 2} />
    </node>
    <Inside />
    <node name="CC_nodeMonster" x={TANK_X + 152} y={GROUND_Y + HULL.height}>
      <Figure who="monster" y={0} facesLeft>
        <Picture path="2d/map109/helmet" y={4}>
          <OnBone />
        </Picture>
      </Figure>
    </node>
    <node name="CC_nodeMonsterParent" />
    <node name="CC_nodeBoomParent" />
    <node name="CC_nodeBulletParent" />
    <Hero x={-290} />
    <node name="CC_nodeMask" width={4000} height={2000} opacity={0} zIndex={800}>
      <ScreenFixed />
      <Sprite path="2d/ui/common/singleColor" />
    </node>
  </Level>
);
