import { hippoScene } from '../hippoScene.tsx';

/** Two numbers instead of fruit. */
export default hippoScene({ left: 18, right: 21, title: '18和21，\n哪个大？', skin: 'xigua' });
