import { Retort } from '@/level/kit/speech/Retort';
import { Sign } from '@/level/kit/speech/words';
import { Plant } from '@/level/kit/things/Plant';
import { EndlessGround } from './EndlessGround';

/** An endless meadow with a tree, and a sign that invites one to rest. */
export const RestStop = () => (
  <EndlessGround>
    <Plant kind="treeBig" x={-160} />
    <Plant kind="tulip" x={-460} />
    <Plant kind="bush" x={420} />
    <Sign x={70} text="歇会儿">
      <Retort line={'字面意思，\n歇会儿~'} />
    </Sign>
  </EndlessGround>
);
