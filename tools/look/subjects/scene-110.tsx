import { hippoScene } from '../hippoScene.tsx';

/** Which frame holds more? */
export default hippoScene({ left: 3, right: 5, title: '哪边的水果多？\n选一选。' });
