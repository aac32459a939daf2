/** One coin of a reward on its way to the counter. */
export default <sprite name="FlyCoin" picture="Texture/ui/coin" active={false} />;
