const box = { width: 300, height: 80 };
export default (
  <node name="Labels">
    <sprite picture="Texture/ui/panel" width={700} height={900} />
    <label text="35+47=82" size={112} y={350} />
    <label text="小朋友，更新到最新版本会有更好的体验哦！" size={44} wrap={528} y={200} />
    <sprite picture="Texture/ui/panel" type="simple" y={50} {...box}>
      <label text="缩小到框里去的一句很长的话" size={60} shrink {...box} />
    </sprite>
    <label text="描边 Outline 12" size={60} y={-80} outlineWidth={6} outlineColor="#ff9a2e" color="#ffffff" />
    <label text="left 左" size={40} y={-180} wrap={528} align="left" />
    <label text="right 右" size={40} y={-230} wrap={528} align="right" />
    <node y={-350} width={200} height={80}>
      <label text="确定" size={46} color="#58c23f" />
    </node>
  </node>
);
