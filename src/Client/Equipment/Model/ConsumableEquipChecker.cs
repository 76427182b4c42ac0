using System.Collections;

namespace Equip;

/// <summary>Tells which items are in use and must not be sold, moved or used up. It knows what was so when it was initialised.</summary>
public sealed class ConsumableEquipChecker
{
    public EquipListResponsePacket? EquipList { get; private set; }

    /// <summary>Asks what the own character wears, unless that is known.</summary>
    public IEnumerator Initialize(EquipListResponsePacket? equipList = null)
    {
        EquipList = equipList;
        if (equipList == null)
            yield return CommonApi.GetEquipInfoListStart(list => EquipList = list);
    }

    public bool CheckConsumable(long uid) => IsUsedEquip(uid) || IsUsedAvatar(uid) || IsUsedEquipSet(uid) || IsUsedAvatarSet(uid);

    /// <summary>Whether an item is worn or lies in a case whose items give something.</summary>
    public bool IsUsedEquip(long uid) => uid > 0 && EquipList is { } list && (CommonUtil.CheckEquipArmor(uid, list)
        || (list.soulOrbCaseAffectList?.Contains(uid) ?? false) || (list.extraSoulOrbCaseAffectList?.Contains(uid) ?? false));

    public bool IsUsedAvatar(long uid) => uid > 0 && EquipList is { } list && list.avatarItemList.Contains(uid);

    // There is one set so far: what is worn.
    public bool IsUsedEquipSet(long uid) => false;
    public bool IsUsedAvatarSet(long uid) => false;
}
