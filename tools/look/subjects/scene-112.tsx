import { hippoScene } from '../hippoScene.tsx';

/** How many are there on the other side? */
export default hippoScene({ left: 6, right: 4, title: '数一数，\n问号是几？', numbers: true });
