using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Chooses an equipment slot if the player has not selected one, and explains why an item cannot be equipped.
public partial class EquipData
{
    /// <summary>Equipment slot for an item: a free one if possible, otherwise the first suitable one; None if there is none.</summary>
    public EquipPart PlaceFor(Bag item)
    {
        if (!META.HasLevelFor(item))
            return None;
        EquipPart[] places = [.. PlacesOf(item).Where(CheckSlotRelease)];
        var hasBeadForCase = SortFilterUtil.CountingGems(item).Any();
        // Does not prefer a free left hand, because a new weapon is usually meant to replace the one in the right hand.
        return places.Where(place => place is not (LeftWeapon or AvatarLeftWeapon) && GetUidInCurrentEquipSet(place) == 0)
            .OrderByDescending(place => hasBeadForCase && place is >= Crystal1 and <= Crystal6).Concat(places).FirstOrDefault(None);
    }

    /// <summary>Explains why the player's own character cannot equip an item, as far as the client knows the reasons.</summary>
    public string WhyNot(Bag item)
    {
        var kind = item.itemElement!;
        var own = PlayerController.inst;
        if (SceneManager.inst.isStatusRestrictField && !kind.isAvatar)
            return StringTable.GetStringTable(OfficialPvMenuUI22);
        List<string> reasons = [StringTable.GetStringTable(EquipMainUI15)];
        AddIf(!META.CheckEquipCondition(item, EquipGroup.Armor), EquipMainUI22);
        AddIf(!kind.isAvatar && !kind.CheckEquipJobAllTree(own.playerStatus.featureNo), EquipMainUI17);
        AddIf(kind.gender != 0 && (int)kind.gender != own.ownAvatarDisplay.sex_no + 1, EquipMainUI18);
        AddIf(!META.HasLevelFor(item), EquipMainUI14);
        if (reasons.Count == 1 && WhyNowhere(item, kind) is { } reason)
            reasons.Add(reason);
        return string.Join('\n', reasons);

        void AddIf(bool holds, StringTable.TableData reason)
        {
            if (holds)
                reasons.Add(StringTable.GetStringTable(reason));
        }
    }

    string? WhyNowhere(Bag item, ItemElement kind)
    {
        var now = SceneManager.serverTimeManager.EmulationTime;
        if (kind.startTime > now || kind.endTime <= now)
            return StringTable.NotItsSeason;
        EquipPart[] places = [.. PlacesOf(item)];
        return Array.Exists(places, CheckSlotRelease) ? null
            : places.Length > 0 ? META.LockReleaseConditionText(places[0])
            : !kind.isShield ? StringTable.AllPlacesTaken
            : GetUidInCurrentEquipSet(kind.isAvatar ? AvatarRightWeapon : RightWeapon) > 0 ? StringTable.NoHandLeft
            : StringTable.RightHandFirst;
    }

    /// <summary>All equipment slots that could hold an item together with the rest of the equipment, including locked slots.</summary>
    IEnumerable<EquipPart> PlacesOf(Bag item) => META.equipPartsMetas
        .Where(meta => (item.itemElement!.isForCaseOnly ? meta.equipGroup is EquipGroup.Element or EquipGroup.Resist
                : meta.equipGroup == EquipGroup.Crystal
                    || (meta.serverEquipPart, meta.serverAvatarPart) != (EquipListResponsePacket.EquipParts.None, EquipListResponsePacket.AvatarParts.None))
            && META.CheckSlotValid(meta.equipPart) && EquipCandidateInfoList([item], meta.equipGroup, meta.equipPart) is [_])
        .Select(meta => meta.equipPart);
}
