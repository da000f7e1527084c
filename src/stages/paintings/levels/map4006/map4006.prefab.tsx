import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';
import { Bill } from './map4006.aside';

export const map4006 = (
  <Painting
    name="map4006"
    title="最后的晚餐"
    frame="Gold"
    things={[
      { at: [1690, 412, 64, 64], says: '我不是醋，\n别拧我' }, // candle
      { at: [1452, 580, 66, 66], says: '嘘，我是\n第十四位' }, // a lemon among the guests
      { at: [174, 540, 46, 64], says: '修墙？\n我只会喝汤' }, // spoon
      { at: [488, 478, 72, 72], says: '嘘，\n我在当花纹' }, // violin
      { at: [1740, 606, 64, 64], says: '厨师帽？\n难怪没人靠近他' }, // garlic for a cook’s hat
      { at: [606, 799, 42, 60], says: '吱！\n别告诉上面的猫' }, // mouse
      { at: [1607, 262, 46, 64], says: '开哪扇门？\n我也忘了' }, // key
      { at: [1602, 842, 40, 72], says: '叮！\n我不是布丁' }, // bellhop bell
    ]}
    riddles={[
      // a cook asleep on the flour
      { text: '找到工作中偷懒的家伙', at: [1720, 984, 120, 96], says: '呼……面在发，\n我也在发' },
      // socks that have been worn too long
      { text: '找餐厅里臭味的源头', at: [856, 790, 76, 84], says: '这叫陈年风味' },
      // the light that is a strawberry
      { text: '找到独特的彩灯', at: [1024, 196, 64, 64], says: '别人是亮了，\n我是熟了' },
      // one who takes a steam bath
      { text: '找到蒸桑拿的家伙', at: [1500, 990, 90, 130], says: '再加一笼，\n舒服！' },
      // the only builder without a helmet
      { text: '找到不遵守工地规则的家伙', at: [290, 594, 76, 84], says: '帽子压发型' },
      // the elegant one
      { text: '找到优雅的家伙', at: [630, 980, 110, 124], says: '茶，要慢慢喝，\n账，要别人付' },
    ]}
    places={[
      // a bone for the dog
      {
        at: [1090, 790, 120, 90],
        wish: '汪……骨头呢？',
        thanks: '汪！\n五星好评！',
        parts: <BeforeAndAfter picture="2d/map4006/place9" />,
      },
      // a broom for the broken plate
      {
        at: [1250, 1016, 110, 100],
        wish: '不是我摔的！',
        thanks: '什么盘子？\n没有盘子',
        parts: <BeforeAndAfter picture="2d/map4006/place10" />,
      },
      // a bulb for the dark lamp
      {
        at: [1140, 250, 90, 110],
        wish: '我是灯，\n我眼前一黑',
        thanks: '我看见了！\n好多吃的！',
        parts: <BeforeAndAfter picture="2d/map4006/place11" />,
      },
      // the picture for its pale place on the wall
      {
        at: [1440, 370, 84, 96],
        wish: '这儿原来挂着谁？',
        thanks: '我出去\n上了个厕所',
        parts: <BeforeAndAfter picture="2d/map4006/place12" />,
      },
      // a cake for the birthday child
      {
        at: [930, 980, 150, 130],
        wish: '今天我生日，\n可是没有蛋糕……',
        thanks: '愿望：\n明天还过生日',
        parts: <BeforeAndAfter picture="2d/map4006/place13" />,
      },
    ]}
    extras={[
      { at: [589, 270, 64, 58], says: '喵，\n灯是我踢歪的' },
      { at: [300, 452, 84, 88], says: '甲方说：\n换个红' }, // he paints
      { at: [60, 594, 70, 90], says: '安全帽，\n睡觉也戴' },
      { at: [560, 580, 64, 84], says: '鸡腿是我的，\n我舔过了' },
      { at: [650, 582, 58, 80], says: '怎么都坐\n一边？' },
      { at: [716, 582, 60, 80], says: '拍照啊！' },
      { at: [786, 584, 60, 76], says: '那谁来拍？' },
      { name: 'host', at: [906, 553, 120, 110], says: '这顿……谁买单？' },
      { at: [1004, 584, 60, 76], says: '我举手，\n不是我买单' },
      { at: [1240, 584, 60, 76], says: '我在减肥，\n从明天起' },
      { at: [1310, 584, 60, 76], says: '他们说的明天，\n是明年' },
      { at: [1400, 986, 84, 100], says: '我们是饺子，\n隔壁那位不是' },
      { at: [1600, 1000, 84, 90], says: '他占了\n我们的包厢' },
      { at: [1175, 970, 60, 76], says: '盘子自己跳的！' },
    ]}
    actors={<Bill />}
  />
);
