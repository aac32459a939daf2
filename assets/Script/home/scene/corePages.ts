import { COREPAGE } from '../../data/mainScene.ts';

export const PageInfoMap: Readonly<Record<COREPAGE, { showTip: string; prefabName: string }>> = {
  [COREPAGE.HomePage]: { showTip: '练习', prefabName: 'PageHomeNew' },
  [COREPAGE.PVPPage]: { showTip: '对战', prefabName: 'PagePVP' },
  [COREPAGE.ParentsCenterPage]: { showTip: '我的', prefabName: 'PageParentsCenter' },
};
