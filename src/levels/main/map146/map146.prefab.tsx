import { Label, ref } from '@/engine';
import { GameMsgIds } from '@/level/GameMsgIds';
import {
  CardView,
  ExitDoor,
  GROUND_Y,
  Ground,
  Hero,
  LastWord,
  Level,
  OnBone,
  Picture,
  Prop,
  Retort,
  Sign,
  Title,
} from '@/level/kit';
import { Tally } from '@/level/kit/counter';
import { INK } from '@/shell/kit/pieces';
import { Coin, LYING } from './Coin';
import { Itch } from './map146.aside';
import { TrashCan } from './TrashCan';
import { HOLLOW_Y, Tree } from './Tree';

const TREE_X = 65;
const BANK_X = 300;

export const map146 = (
  <Level name="map146" place="farm" entry={false} cat={false}>
    <Title text="填满存钱罐" y={215} />
    <Ground />
    <Tree x={TREE_X} />
    <Coin
      name="CC_nodeYuanBao"
      picture="2d/map146/ingot"
      x={TREE_X}
      y={GROUND_Y + HOLLOW_Y}
      zIndex={0}
      active={false}
    />
    <Sign name="CC_nodeSign" x={182}>
      <node y={73} color={INK}>
        <Label text="种瓜得瓜" fontSize={20} />
      </node>
    </Sign>
    <Prop name="CC_nodeCunQianGuan" picture="2d/map146/piggy" x={BANK_X}>
      <Retort line={'一两个不值得存……\n钱要是能\n长在树上就好了'} by={ref('CC_nodeRole')} />
    </Prop>
    <Tally
      label="CC_labelProgrem"
      icon="2d/game/common/coin"
      unit="/5"
      x={BANK_X}
      y={22}
      width={170}
      scale={0.8}
    />
    <ExitDoor x={440} msgId={GameMsgIds.map1}>
      <Picture name="CC_nodeLock" path="2d/map146/padlock" y={58} />
    </ExitDoor>
    <TrashCan x={-335} />
    <Hero x={-440} />
    <Picture
      name="CC_nodeGlint"
      path="2d/game/common/coin"
      x={-33}
      y={46}
      scaleX={0.3}
      scaleY={0.7}
      angle={-14}
    >
      <OnBone bone="hang01" of={ref('CC_nodeRole')} />
    </Picture>
    <Coin name="CC_nodeQian1" active={false} />
    <Coin name="CC_nodeQian2" x={-130} y={LYING} />
    <Coin name="CC_nodeQian3" active={false} />
    <LastWord line={'种瓜得瓜？\n我写保守了！'} by={ref('CC_nodeSign')} how={{ toThe: 'left' }} />
    <Itch />
    <CardView above={118} />
  </Level>
);
