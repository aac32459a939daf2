/** Shows where to tap; its origin is the place. */
export default <figure name="Finger" source="Figures/finger" animation="click" />;
