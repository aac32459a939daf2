import { ComingOut } from '../activity.tsx';

/** Somebody is in the dark. */
export default <ComingOut moment={1.5} />;
