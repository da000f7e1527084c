import { Picture } from '@/level/kit';
import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { Awakening } from './map4004.aside';

export const map4004 = (
  <Painting
    name="map4004"
    title="记忆的永恒"
    frame="Gold"
    things={[
      { at: [1547, 752, 40, 60], says: '该我走了？\n我只会漏' }, // hourglass not done
      { at: [830, 912, 64, 64], says: '我出发的时候，\n还是昨天' }, // snail
      { at: [1011, 324, 46, 64], says: '今天我当帆' }, // butterfly
      { at: [132, 266, 66, 66], says: '我先看见你的' }, // telescope
      { at: [244, 862, 64, 64], says: '我兼职当指针' }, // old key
      { at: [818, 740, 64, 64], says: '嘘，\n我是一根睫毛' }, // feather
      { at: [1460, 331, 50, 48], says: '山里有海，\n信不信？' }, // spiral shell
      { at: [1140, 44, 64, 64], says: '今晚的月亮\n有点酥' }, // croissant
    ]}
    riddles={[
      // a kitten in a drawer
      { text: '躲起来的小猫', at: [370, 684, 84, 70], says: '喵，\n这抽屉我租的' },
      // two who clink their glasses
      { text: '干杯', at: [880, 1026, 160, 90], says: '干杯！\n……是果汁' },
      // he has let himself fly
      { text: '找到放飞自我的Quibbet', at: [930, 120, 120, 100], says: '上班？\n不去了！' },
      // three brothers, arm in arm
      { text: '哥仨好', at: [1650, 924, 190, 96], says: '我们仨，\n谁是老大？' },
      // midnight, when the old year meets the new
      { text: '新旧交替之时', at: [326, 926, 76, 84], says: '新年快乐！\n每天两次' },
      // one of the penguins is none
      {
        text: '找到假装融入集体的Quibbet',
        at: [1038, 460, 54, 72],
        says: '就差一双\n不怕冷的脚',
      },
    ]}
    places={[
      // a pump for the flat tyre
      {
        at: [1400, 990, 200, 120],
        wish: '胎瘪了，\n我也瘪了',
        thanks: '嘿咻！嘿咻！',
        parts: (
          <>
            <Picture path="2d/map4004/tyreFlat" name="luntai1" x={-56} y={-30} />
            <Picture path="2d/map4004/tyreFull" name="luntai2" x={-56} y={-30} active={false} />
            <node name="daqitong" y={-16} active={false}>
              <Picture path="2d/map4004/pumpHandle" y={4} />
              <Picture path="2d/map4004/pump" />
            </node>
            <Picture path="2d/map4004/driverSad" name="ren1" x={62} y={-10} />
            <Picture path="2d/map4004/driverHappy" name="ren2" x={62} y={-10} active={false} />
          </>
        ),
      },
      // coffee for the sleepy one
      {
        at: [720, 1000, 130, 110],
        wish: '困……\n谁有咖啡？',
        thanks: '醒了！\n三天不用睡了！',
        parts: <BeforeAndAfter picture="2d/map4004/place10" />,
      },
      // a balloon for the bear left behind
      {
        at: [1560, 560, 84, 84],
        wish: '别人都飞走了……',
        thanks: '等等我！',
        parts: <BeforeAndAfter picture="2d/map4004/place11" />,
      },
      // a clock for the empty stand
      {
        at: [1300, 560, 100, 120],
        wish: '我是钟架，\n现在几点？',
        thanks: '两点，\n软软的两点',
        parts: <BeforeAndAfter picture="2d/map4004/place12" />,
      },
      // water for the wilted flower
      {
        at: [1010, 1000, 84, 110],
        wish: '渴……',
        thanks: '咕咚！\n再来一壶',
        parts: <BeforeAndAfter picture="2d/map4004/place13" />,
      },
    ]}
    extras={[
      { at: [54, 203, 56, 84], says: '敲门请先飞' }, // a door in the sky
      { at: [475, 130, 48, 84], says: '脸呢？\n被风吹走了' }, // a hat above an apple
      { at: [332, 70, 48, 46], says: '我是真月亮，\n请勿食用' },
      { at: [411, 257, 110, 110], says: '太热了，\n我先瘫会儿' }, // a clock
      { at: [1418, 64, 78, 68], says: '减肥成功，\n我飘起来了' }, // a whale
      { at: [1755, 432, 84, 96], says: '天上有香蕉？\n脖子不够长！' }, // a giraffe
      { at: [984, 464, 52, 60], says: '旁边这位，\n脸有点圆' }, // a penguin
      { at: [1260, 424, 70, 84], says: '别化！别化！\n你又不是钟' }, // with an ice cream
      { at: [210, 572, 100, 50], says: '猫？不在这儿，\n只有袜子' }, // a drawer
      { name: 'sleeper', at: [960, 722, 480, 230], says: '呼……\n再睡五分钟' },
      { at: [1270, 704, 64, 96], says: '第一步，\n我想了三天' }, // he plays chess
      { at: [912, 914, 96, 46], says: '我是石头，\n比蜗牛快' },
      { at: [1088, 904, 50, 50], says: '太阳煎的' }, // a fried egg
    ]}
    actors={<Awakening />}
  />
);
