export default (
  <node name="StartFight">
    <figure name="spine" source="Figures/fightStart" />
  </node>
);
