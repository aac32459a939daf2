import { Align } from '#engine';
import { SignIn } from '../signIn.tsx';

/** Two days were fetched, the third waits. */
export default (
  <sprite picture="Texture/backdrop/sky">
    <Align left={0} right={0} top={0} bottom={0} />
    <SignIn today={2} days={7} />
  </sprite>
);
