export default <sprite name="Line" picture="Texture/art/rule" width={150} height={9} />;
