using System.Collections;
using static EquipSetManager;

namespace Equip;

/// <summary>Tells which items belong to saved equipment sets.</summary>
public sealed class EquipSetRegisterChecker
{
    EquipSet[] m_equipData = [.. Enumerable.Range(0, GlobalResources.instance.constData.equipSetNumMax).Select(_ => new EquipSet())];

    public EquipSet[] equipData => m_equipData;

    public void SetData(EquipSet[] equipSets) => m_equipData = equipSets;

    public IEnumerator LoadEquipSet()
    {
        for (var i = 0; i < m_equipData.Length; i++)
        {
            var set = m_equipData[i];
            var no = i + 1;
            yield return CommonApi.EquipSetLoadStart(reply => set.Set(no, reply), no);
        }
    }

    public bool Check(long uid) => CheckWithEquip(uid) || CheckWithAvatar(uid);

    public bool CheckWithEquip(long uid) => uid > 0 && Array.Exists(m_equipData, set => set.equipItemList.Contains(uid));

    public bool CheckWithAvatar(long uid) => uid > 0 && Array.Exists(m_equipData, set => set.avatarItemList.Contains(uid));
}
