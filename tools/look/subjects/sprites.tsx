export default (
  <node name="Sprites">
    <sprite picture="Texture/ui/panel" width={600} height={400} y={100} />
  </node>
);
