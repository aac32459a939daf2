import { Order } from '../restaurant.tsx';

export default <Order since={1.72} />;
