import { Grade } from '#script/data/grades';
import { childAt } from '#script/home/testing/climber';
import gradeGate from '../../../assets/resources/Prefabs/Popup/gradeGate/GradeGate.tsx';

childAt(Grade.PrimarySchool1, 9);
Object.assign(globalThis, { pageHomeNew: { currentGradeOrder: Grade.PrimarySchool1 } });

export default gradeGate;
