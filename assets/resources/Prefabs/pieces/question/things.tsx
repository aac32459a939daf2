import type { PicturePath } from '#engine/assets/pictures';
import { ItemRes } from '#script/question/frame/pictures/ItemRes';

type Thing = PicturePath extends infer Path ? (Path extends `Texture/${infer Name}` ? Name : never) : never;

const named = (...names: Thing[]) => names.map((name) => `Texture/${name}` as PicturePath);
const pair = (...names: [Thing, Thing]) => ({ items: named(...names) });

/** What is counted: clear at 60 pixels, one thing in each picture. Put it into a view's prefab beside the view. */
export const things = (
  <ItemRes
    items={named(
      'fruit/apple',
      'fruit/pear',
      'fruit/banana',
      'fruit/strawberry',
      'fruit/pineapple',
      'fruit/carrot',
      'fruit/mushroom',
      'animals/ladybird',
      'animals/bee',
      'animals/butterfly',
      'animals/fish',
      'animals/frog',
      'animals/chick',
      'animals/rabbit',
      'animals/penguin',
      'animals/turtle',
      'toys/balloon',
      'toys/kite',
      'toys/teddy-bear',
      'toys/football',
      'toys/drum',
      'toys/bell',
      'food/ice-cream',
      'food/cupcake',
    )}
    food={named(
      'food/doughnut',
      'food/cookie',
      'food/cupcake',
      'food/ice-cream',
      'food/rice-ball',
      'food/hamburger',
      'food/egg',
      'food/cheese',
    )}
    shapes={named('art/counter', 'art/disc-plain')}
    itemBundles={[
      pair('fruit/apple', 'fruit/tomato'),
      pair('fruit/lemon', 'fruit/orange'),
      pair('animals/fish', 'animals/tropical-fish'),
      pair('animals/bee', 'animals/ladybird'),
      pair('animals/duck', 'animals/swan'),
      pair('toys/football', 'toys/basketball'),
      pair('food/doughnut', 'food/cookie'),
    ]}
  />
);
