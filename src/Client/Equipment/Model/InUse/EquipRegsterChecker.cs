using System.Collections;

namespace Equip;

/// <summary>Tells whether an item is worn by the player's own character or lies in one of its equipment cases.</summary>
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

    /// <summary>Whether an item is worn or in a case. Empty places hold the number 0, which must not match.</summary>
    public bool CheckWithEquip(long uid) => uid > 0 && m_equipList is { } list && (CommonUtil.CheckEquipArmor(uid, list)
        || (list.soulOrbCaseAffectList?.Contains(uid) ?? false) || (list.extraSoulOrbCaseAffectList?.Contains(uid) ?? false));

    public bool CheckWithAvatar(long uid) => uid > 0 && m_equipList is { } list && list.avatarItemList.Contains(uid);

    /// <summary>Place in which an item is worn as part of the costume.</summary>
    public EquipSite CheckEquipSiteWithAvatar(long uid) => CheckWithAvatar(uid)
        ? EquipEnumConverter.AvatarPartsToEquipSite((EquipListResponsePacket.AvatarParts)Array.IndexOf(m_equipList!.avatarItemList, uid))
        : EquipSite.None;
}
