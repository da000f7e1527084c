import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4004 = (
  <Painting
    name="map4004"
    title="记忆的永恒"
    frame="Gold"
    things={[
      [1546, 756, 64, 64], // hourglass not done
      [830, 912, 64, 64], // snail
      [1010, 322, 64, 64], // butterfly
      [132, 266, 66, 66], // telescope
      [244, 862, 64, 64], // old key
      [818, 740, 64, 64], // feather
      [1460, 330, 64, 64], // spiral shell
      [1140, 44, 64, 64], // croissant
    ]}
    riddles={[
      // a kitten in a drawer
      { text: '躲起来的小猫', at: [370, 684, 84, 70] },
      // two who clink their glasses
      { text: '干杯', at: [880, 1026, 160, 90] },
      // he has let himself fly
      { text: '找到放飞自我的Quibbet', at: [930, 120, 120, 100] },
      // three brothers, arm in arm
      { text: '哥仨好', at: [1650, 924, 190, 96] },
      // midnight, when the old year meets the new
      { text: '新旧交替之时', at: [326, 926, 76, 84] },
      // one of the penguins is none
      { text: '找到假装融入集体的Quibbet', at: [1038, 460, 64, 72] },
    ]}
    places={[
      // a pump for the flat tyre
      {
        at: [1400, 990, 200, 120],
        wish: '胎瘪了，\n我也瘪了',
        parts: (
          <>
            <Part picture="2d/map4004/tyreFlat" name="luntai1" x={-56} y={-30} />
            <Part picture="2d/map4004/tyreFull" name="luntai2" x={-56} y={-30} active={false} />
            <node name="daqitong" y={-16} active={false}>
              <Part picture="2d/map4004/pumpHandle" y={4} />
              <Part picture="2d/map4004/pump" />
            </node>
            <Part picture="2d/map4004/driverSad" name="ren1" x={62} y={-10} />
            <Part picture="2d/map4004/driverHappy" name="ren2" x={62} y={-10} active={false} />
          </>
        ),
      },
      // coffee for the sleepy one
      {
        at: [720, 1000, 130, 110],
        wish: '困……\n谁有咖啡？',
        parts: <BeforeAndAfter picture="2d/map4004/place10" />,
      },
      // a balloon for the bear left behind
      {
        at: [1560, 560, 84, 84],
        wish: '别人都飞走了……',
        parts: <BeforeAndAfter picture="2d/map4004/place11" />,
      },
      // a clock for the empty stand
      {
        at: [1300, 560, 100, 120],
        wish: '我是钟架，\n现在几点？',
        parts: <BeforeAndAfter picture="2d/map4004/place12" />,
      },
      // water for the wilted flower
      {
        at: [1010, 1000, 84, 110],
        wish: '渴……',
        parts: <BeforeAndAfter picture="2d/map4004/place13" />,
      },
    ]}
    extras={[
      // a clock
      { at: [411, 257, 110, 110], says: '太热了，\n我先瘫会儿' },
      // a telephone
      { at: [639, 915, 60, 76], says: '喂？\n这里是龙虾热线' },
      // a whale
      { at: [1418, 64, 78, 68], says: '减肥成功，\n我飘起来了' },
      // an elephant
      { at: [800, 244, 92, 84], says: '上面空气真好' },
      // the painter
      { at: [300, 456, 84, 98], says: '别动，我在画你' },
      // ants
      { at: [90, 486, 110, 46], says: '搬家中，请勿围观' },
      // the sleeper
      { at: [950, 800, 300, 80], says: '呼……\n再睡五分钟' },
    ]}
  />
);
