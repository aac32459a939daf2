import { Order } from '../restaurant.tsx';

export default <Order />;
