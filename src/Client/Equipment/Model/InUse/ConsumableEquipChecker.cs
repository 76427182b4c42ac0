using System.Collections;

namespace Equip;

/// <summary>
/// Tells which items are in use and must not be sold, moved or used up. The information is from the last call of Initialize.
/// </summary>
public sealed class ConsumableEquipChecker
{
    readonly EquipRegsterChecker m_equipRegisterChecker = new();
    readonly EquipSetRegisterChecker m_equipSetRegisterChecker = new();

    public EquipListResponsePacket? EquipList => m_equipRegisterChecker.EquipList;
    public EquipSetManager.EquipSet[] equipSetData => m_equipSetRegisterChecker.equipData;

    /// <summary>Requests the current equipment and the saved sets, unless they are passed in.</summary>
    public IEnumerator Initialize(EquipListResponsePacket? equipList = null, EquipSetManager.EquipSet[]? equipSets = null)
    {
        if (equipList is not null)
            m_equipRegisterChecker.SetData(equipList);
        else
            yield return m_equipRegisterChecker.Load();
        if (equipSets is not null)
            m_equipSetRegisterChecker.SetData(equipSets);
        else
            yield return m_equipSetRegisterChecker.LoadEquipSet();
    }

    public bool CheckConsumable(long uid) => IsUsedSet(uid) || IsUsed(uid);

    /// <summary>Whether an item is equipped, or is in a case whose items strengthen the character.</summary>
    public bool IsUsedEquip(long uid) => m_equipRegisterChecker.CheckWithEquip(uid);
    public bool IsUsedAvatar(long uid) => m_equipRegisterChecker.CheckWithAvatar(uid);
    public EquipSite CheckEquipSiteWithAvatar(long uid) => m_equipRegisterChecker.CheckEquipSiteWithAvatar(uid);
    public bool IsUsed(long uid) => IsUsedEquip(uid) || IsUsedAvatar(uid);

    public bool IsUsedEquipSet(long uid) => m_equipSetRegisterChecker.CheckWithEquip(uid);
    public bool IsUsedAvatarSet(long uid) => m_equipSetRegisterChecker.CheckWithAvatar(uid);
    public bool IsUsedSet(long uid) => IsUsedEquipSet(uid) || IsUsedAvatarSet(uid);

    public bool IsUsedAnyEquip(long uid) => IsUsedEquip(uid) || IsUsedEquipSet(uid);
    public bool IsUsedAnyAvatar(long uid) => IsUsedAvatar(uid) || IsUsedAvatarSet(uid);
    public bool IsUsedAny(long uid) => IsUsedAnyEquip(uid) || IsUsedAnyAvatar(uid);
}
