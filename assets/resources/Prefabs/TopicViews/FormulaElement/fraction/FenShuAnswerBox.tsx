export default <layout name="FenShuAnswerBox" type="column" resize="container" spacingY={8} width={150} />;
