export default <sprite name="Circle" picture="Texture/art/disc-plain" />;
