using System.Collections;

namespace Equip;

/// <summary>Tells whether the player's own character has equipped an item or has it in an equipment case.</summary>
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

    /// <summary>Whether an item is equipped or in a case. Empty slots contain the ID 0, which must not match.</summary>
    public bool CheckWithEquip(long uid) => uid > 0 && m_equipList is { } list && (CommonUtil.CheckEquipArmor(uid, list)
        || (list.soulOrbCaseAffectList?.Contains(uid) ?? false) || (list.extraSoulOrbCaseAffectList?.Contains(uid) ?? false));

    public bool CheckWithAvatar(long uid) => uid > 0 && m_equipList is { } list && list.avatarItemList.Contains(uid);

    /// <summary>Costume slot in which an item is worn.</summary>
    public EquipSite CheckEquipSiteWithAvatar(long uid) => CheckWithAvatar(uid)
        ? EquipEnumConverter.AvatarPartsToEquipSite((EquipListResponsePacket.AvatarParts)Array.IndexOf(m_equipList!.avatarItemList, uid))
        : EquipSite.None;
}
