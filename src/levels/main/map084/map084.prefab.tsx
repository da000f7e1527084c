import { Label } from '@/engine';
import { Cat, ExitDoor, Ground, Hero, Level, Picture, Prop } from '@/level/kit';
import { GunProp, Marcher, PullDoor } from '@/sets/guns';
import { INK } from '@/shell/kit/pieces';
import { Allies } from './Allies';
import { BehindTheDoor } from './map084.aside';

const DOOR_X = -428;

export const map084 = (
  <Level name="map084" title="英雄登场" place="city" entry={false} cat={false}>
    <Prop picture="2d/map084/clubhouse" x={DOOR_X - 70}>
      <node x={70} y={171} color={INK}>
        <Label text="英雄休息室" fontSize={25} />
      </node>
    </Prop>
    <Prop picture="2d/map084/streetLamp" x={250} retort={'大白天的，\n戳我也不亮'} />
    <Cat x={318} />
    <Ground />
    <PullDoor x={DOOR_X}>
      <Picture path="2d/map084/badge" y={98} />
    </PullDoor>
    <ExitDoor x={430} />
    <GunProp x={-215} coolDown={0.4} />
    <Allies />
    <node name="CC_nodeMonsterParent">
      <Marcher x={390} />
      <Marcher x={470} />
    </node>
    <node name="CC_nodeBulletParent" />
    <BehindTheDoor />
    <Hero x={-320} />
  </Level>
);
