import { Card, RoundButton } from '@/shell/kit/pieces';
import { GamesShelf } from './GamesShelf';

export const vWelfareDialog = (
  <node name="vWelfareDialog">
    <Card title="更多游戏" width={640} height={466} y={-14}>
      <GamesShelf y={-14} width={596} height={392} />
      <RoundButton name="CC_buttonClose" picture="btnClose" x={300} y={209} />
    </Card>
  </node>
);
