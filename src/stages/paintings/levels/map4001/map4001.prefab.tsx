import { Figure } from '@/level/kit';
import { BeforeAndAfter, Painting, Part } from '@/stages/paintings/kit/Painting';

export const map4001 = (
  <Painting
    name="map4001"
    title="市集"
    frame="Silk"
    things={[
      [1052, 190, 68, 68], // kite
      [1252, 290, 64, 64], // abacus
      [1626, 280, 64, 64], // red paper lantern
      [458, 926, 64, 64], // long drum
      [810, 590, 64, 64], // moon cake
      [578, 290, 64, 64], // scroll
      [920, 1008, 64, 64], // teacup without handle
      [1234, 972, 66, 66], // pine decoration
    ]}
    riddles={[
      // a durian among the melons
      { text: '找到很扎实的食物', at: [84, 660, 64, 64] },
      // the furball in a vat
      { text: '找到躲猫猫的毛球怪', at: [636, 590, 76, 90] },
      // a driver with his eyes on his phone
      { text: '不注意驾驶安全的Quibbet', at: [640, 752, 120, 130] },
      // an ice lolly that costs a fortune
      { text: '意想不到的夏日刺客', at: [1470, 570, 68, 76] },
      // the stoutest of all
      { text: '找到苗条的反义词', at: [1070, 1010, 124, 96] },
      // a sheep that has left its flock
      { text: '离群的家伙', at: [1220, 152, 76, 70] },
    ]}
    places={[
      // a wheel for the cart
      {
        at: [330, 770, 190, 130],
        wish: '少个轮子，走不了',
        parts: <BeforeAndAfter picture="2d/map4001/place9" />,
      },
      // a carrot for the hungry horse
      {
        at: [1370, 770, 130, 110],
        wish: '饿得跑不动了……',
        parts: <Figure who="horse" x={-22} y={-54} />,
      },
      // a cage for the empty hook
      { at: [1124, 540, 72, 90], wish: '第四只鸟说，\n它去买笼子了' },
      // water for the burning hay
      {
        at: [1690, 770, 110, 130],
        wish: '着火啦！水！水！',
        parts: <BeforeAndAfter picture="2d/map4001/place12" />,
      },
      // a seedling for the empty hole
      {
        at: [1560, 985, 72, 90],
        wish: '这个坑在等它的菜',
        parts: <Part picture="2d/map4001/place13After" active={false} />,
      },
    ]}
    extras={[
      // a shepherd
      { at: [334, 919, 76, 90], says: '数羊数到一半，\n少了一只！' },
      // a juggler
      { at: [568, 964, 84, 110], says: '别跟我说话！\n会掉的！' },
      // a donkey after a carrot
      { at: [868, 400, 110, 80], says: '就差一点点了！' },
      // a gentleman in his sedan chair
      { at: [1530, 385, 90, 110], says: '抬稳点，我晕轿' },
      // a fishmonger
      { at: [328, 565, 84, 90], says: '鱼是今早钓的，\n章鱼是自己走来的' },
      // ducks
      { at: [1330, 1032, 170, 50], says: '嘎，我们一只都没少' },
    ]}
  />
);
