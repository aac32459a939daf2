import { Climb } from '../../../assets/resources/Prefabs/pieces/climb.tsx';

export default (
  <Climb
    done={6}
    all={10}
    climbed={6}
    formula="6 + ? = 13"
    options={['5', '7', '9']}
    typed="9"
    state="wrong"
    animation="wrong_l"
    waiting="wrong"
  />
);
