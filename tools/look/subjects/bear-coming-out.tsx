import { ComingOut } from '../activity.tsx';

/** There it is! */
export default <ComingOut moment={4.32} />;
