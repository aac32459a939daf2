import { type Children, ref } from '#engine';
import { Question, Row, rowCells, Stack } from '../level/frame.tsx';

interface EquationsProps {
  name: string;
  rows?: readonly string[];
  /** There is room for pictures above. */
  hasPictures?: boolean;
  /** The view. */
  children: Children;
}

/** Equations below each other. */
export function Equations({ name, rows = ['currentTopic'], hasPictures = false, children }: EquationsProps) {
  return (
    <Question name={name}>
      {children}
      <Stack>
        {hasPictures && <node name="PerformView" />}
        <layout name="Rows" type="column" resize="container" spacingX={28} spacingY={28} useScale>
          {rows.map((row) => (
            <Row name={row} />
          ))}
        </layout>
      </Stack>
    </Question>
  );
}

/** Where a view finds a row, and the place for pictures. */
export const rowIn = (name: string) => ref(`Stack/Rows/${name}`);
export const pictureArea = ref('Stack/PerformView');

export const oneRow = { currentTopic_node: rowIn('currentTopic'), ...rowCells };
export const rowAndPictures = { ...oneRow, performView_node: pictureArea };
export const twoRows = { ...oneRow, performView_node: rowIn('currentTopic_perform') };
