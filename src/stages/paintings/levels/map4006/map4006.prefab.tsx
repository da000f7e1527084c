import { BeforeAndAfter, Painting } from '@/stages/paintings/kit/Painting';

export const map4006 = (
  <Painting
    name="map4006"
    title="最后的晚餐"
    frame="Gold"
    things={[
      [1690, 412, 64, 64], // candle
      [1728, 518, 64, 64], // lemon
      [172, 540, 64, 64], // spoon
      [488, 478, 72, 72], // violin
      [1170, 646, 64, 64], // garlic
      [606, 800, 64, 64], // mouse
      [1600, 262, 64, 64], // key
      [1600, 846, 64, 64], // bellhop bell
    ]}
    riddles={[
      // a cook asleep on the flour
      { text: '找到工作中偷懒的家伙', at: [1720, 984, 120, 96] },
      // socks that have been worn too long
      { text: '找餐厅里臭味的源头', at: [856, 790, 76, 84] },
      // the light that is a strawberry
      { text: '找到独特的彩灯', at: [1024, 196, 64, 64] },
      // one who takes a steam bath
      { text: '找到蒸桑拿的家伙', at: [1500, 990, 90, 130] },
      // the only builder without a helmet
      { text: '找到不遵守工地规则的家伙', at: [290, 594, 76, 84] },
      // the elegant one
      { text: '找到优雅的家伙', at: [630, 980, 110, 124] },
    ]}
    places={[
      // a bone for the dog
      {
        at: [1090, 790, 120, 90],
        wish: '汪……骨头呢？',
        parts: <BeforeAndAfter picture="2d/map4006/place9" />,
      },
      // a broom for the broken plate
      {
        at: [1250, 1016, 110, 100],
        wish: '不是我摔的！',
        parts: <BeforeAndAfter picture="2d/map4006/place10" />,
      },
      // a bulb for the dark lamp
      {
        at: [1140, 250, 90, 110],
        wish: '我是灯，\n我瞎了',
        parts: <BeforeAndAfter picture="2d/map4006/place11" />,
      },
      // the picture for its pale place on the wall
      {
        at: [1440, 370, 84, 96],
        wish: '这儿原来挂着谁？',
        parts: <BeforeAndAfter picture="2d/map4006/place12" />,
      },
      // a cake for the birthday child
      {
        at: [930, 980, 150, 130],
        wish: '今天我生日，\n可是没有蛋糕……',
        parts: <BeforeAndAfter picture="2d/map4006/place13" />,
      },
    ]}
    extras={[
      // the host
      { at: [906, 553, 120, 110], says: '这顿……谁买单？' },
      // a guest
      { at: [414, 579, 76, 90], says: '别看我，\n我没带钱包' },
      // another
      { at: [1382, 579, 76, 90], says: '我就吃了一颗樱桃' },
      // a cat
      { at: [589, 270, 64, 58], says: '喵，\n灯是我踢歪的' },
      // a builder
      { at: [80, 450, 84, 88], says: '敲到一半，开饭了' },
      // a cook
      { at: [1581, 630, 80, 92], says: '后厨重地，闲人免点' },
      // a waiter
      { at: [1299, 868, 88, 110], says: '让一让，小心烫！' },
    ]}
  />
);
