using System.Collections;

namespace Equip;

/// <summary>Knows what the own character wears and has in its cases.</summary>
public sealed class EquipRegsterChecker
{
    EquipListResponsePacket? m_equipList;

    public EquipListResponsePacket? EquipList => m_equipList;

    public IEnumerator Load()
    {
        yield return CommonApi.GetEquipInfoListStart(SetData);
    }

    public void SetData(EquipListResponsePacket equipList) => m_equipList = equipList;

    public bool Check(long uid) => CheckWithEquip(uid) || CheckWithAvatar(uid);

    /// <summary>Empty places hold a zero, which is no item.</summary>
    public bool CheckWithEquip(long uid) => uid > 0 && m_equipList is { } list && (CommonUtil.CheckEquipArmor(uid, list)
        || (list.soulOrbCaseAffectList?.Contains(uid) ?? false) || (list.extraSoulOrbCaseAffectList?.Contains(uid) ?? false));

    public bool CheckWithAvatar(long uid) => uid > 0 && m_equipList is { } list && list.avatarItemList.Contains(uid);

    /// <summary>Where an item is worn as a part of the costume.</summary>
    public EquipSite CheckEquipSiteWithAvatar(long uid) => CheckWithAvatar(uid)
        ? EquipEnumConverter.AvatarPartsToEquipSite((EquipListResponsePacket.AvatarParts)Array.IndexOf(m_equipList!.avatarItemList, uid))
        : EquipSite.None;
}
