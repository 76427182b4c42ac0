using System.Collections;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static GELM.IntegrateEquip.EquipPart;
using static ServerApiResult;

namespace GELM.IntegrateEquip;

// Sends the requests for equipping items and taking them off. After a successful response, the loaded data is updated here instead of being
// requested again.
public partial class EquipData
{
    public IEnumerator PutOn(Action<ServerApiResult>? callback, EquipPart part, long uid)
    {
        var result = GAMEAPIRESULT_FAIL;
        var (first, slots) = CaseOf(part);
        yield return first switch
        {
            Crystal1 => CommonApi.CrystalCaseCrystallizeStart(Take, uid, 1, 0, part - first),
            Element1 => CommonApi.ElementCaseInStart(Take, uid, 1, part - first),
            Resist1 => CommonApi.BadStatusResistCaseMarkingStart(Take, uid, part - first),
            Arousal1 => CommonApi.ArousalCaseCrystallizeStart(Take, uid, part - first),
            LimitOver1 => CommonApi.LimitOverCaseCrystallizeStart(Take, uid, part - first),
            Refine1 => CommonApi.RefineCaseCrystallizeStart(Take, uid, part - first),
            PetCase1 => CommonApi.PetCaseCrystallize(reply => Take(reply.result), uid, part - first),
            AccompanyPet => CommonApi.PetChangeTakingStart(Take, uid, 1),
            _ => CommonApi.EquipPutOnStart(reply => Take(ResultOf(reply.inResult)), uid, PointOf(part, GetInventoryInfoByUid(uid).itemElement), 0, isQuiet: false),
        };
        if (result == GAMEAPIRESULT_OK)
            Apply(part, uid, slots, part - first);
        // Requests the current equipment again after a failure, because rented or borrowed items may have been returned in the meantime.
        else
            yield return CurrentEquipSet(isForce: true);
        callback?.Invoke(result);

        void Take(ServerApiResult answer) => result = answer;
    }

    public IEnumerator TakeOff(Action<ServerApiResult> callback, EquipPart part)
    {
        var result = GAMEAPIRESULT_FAIL;
        if (GetUidInCurrentEquipSet(part) is > 0 and var uid)
        {
            var (first, slots) = CaseOf(part);
            yield return first switch
            {
                Crystal1 => CommonApi.CrystalCaseRestoreStart(Take, uid, 1, InventoryType.BAG, 0),
                Element1 => CommonApi.ElementCaseOutStart(Take, uid, 1, (int)InventoryType.BAG),
                Resist1 => CommonApi.BadStatusResistCaseUnMarkingStart(Take, uid),
                Arousal1 => CommonApi.ArousalCaseRestoreStart(Take, uid),
                LimitOver1 => CommonApi.LimitOverCaseRestoreStart(Take, uid),
                Refine1 => CommonApi.RefineCaseRestoreStart(Take, uid),
                PetCase1 => CommonApi.PetCaseRestore(reply => Take(reply.result), uid),
                AccompanyPet => CommonApi.PetChangeTakingStart(Take, uid, 0),
                _ => CommonApi.EquipTakeOffStart(reply => Take(ResultOf(reply.inResult)), uid, 0),
            };
            if (result == GAMEAPIRESULT_OK)
            {
                Apply(part, 0, slots, part - first);
                // The item is now in the bag, because items from the rune case and the element case are moved there even if they came from
                // the common case.
                if (first is Crystal1 or Element1)
                    InCommonCase.RemoveAll(item => item.itemUniqueNo == uid);
            }
            else
                yield return CurrentEquipSet(isForce: true);
        }
        callback(result);

        void Take(ServerApiResult answer) => result = answer;
    }

    /// <summary>Updates the lists of equipped items and costumes.</summary>
    public void ApplyForEquipListPacket(EquipPart part, long uid)
    {
        var item = GetInventoryInfoByUid(uid).itemElement;
        foreach (var freed in FreedBy(part, item))
            Worn.avatarItemList[(int)META.ToMeta(freed).serverAvatarPart] = 0;
        var meta = META.ToMeta(part);
        if (meta.serverEquipPart != EquipParts.None)
            Worn.inEquipItemList[(int)meta.serverEquipPart] = uid;
        if (meta.serverAvatarPart != AvatarParts.None)
            Worn.avatarItemList[(int)meta.serverAvatarPart] = uid;
        foreach (var covered in META.CompositeEquipToEquipParts(item))
            Worn.avatarItemList[(int)META.ToMeta(covered).serverAvatarPart] = uid;
    }

    public void ApplyForCurrentEquipSet(EquipPart part, long uid)
    {
        currentEquipSet ??= [];
        var item = GetInventoryInfoByUid(uid).itemElement;
        foreach (var freed in FreedBy(part, item))
            currentEquipSet[freed] = 0;
        currentEquipSet[part] = uid;
        META.Cover(currentEquipSet, item, uid);
    }

    /// <summary>Equipment slots that become free because a costume that covers several slots must be taken off.</summary>
    EquipPart[] FreedBy(EquipPart part, ItemElement? item) =>
        [.. META.CompositeEquipToEquipParts(item).Append(part).SelectMany(place => META.CompositeEquipToEquipParts(GetItemInfoInCurrentEquipSet(place).itemElement))];

    // Applies a change to the loaded data, and removes rented and borrowed items that are no longer worn.
    void Apply(EquipPart part, long uid, List<long>? slots, int slot)
    {
        var before = WornItems();
        if (META.IsPet(part))
            ApplyForPetBoxList(part, uid);
        if (slots is not null)
            Write(slots, slot, uid);
        else if (part == AccompanyPet)
            Worn.takingPetUid = uid;
        else
            ApplyForEquipListPacket(part, uid);
        ApplyForCurrentEquipSet(part, uid);
        // Empties the left hand if the weapon costume is two-handed.
        if (part == AvatarRightWeapon && GetInventoryInfoByUid(uid).itemElement is { isTwoHandWeapon: true })
            Apply(AvatarLeftWeapon, 0, null, 0);
        foreach (var gone in before.Except(WornItems()))
            RemoveValidJewel(gone);
    }

    long[] WornItems() => [.. (currentEquipSet ?? []).Where(worn => !META.IsPet(worn.Key)).Select(worn => worn.Value)];

    /// <summary>
    /// First slot and contents of the equipment case to which a slot belongs; None if the slot does not belong to a case.
    /// </summary>
    (EquipPart first, List<long>? slots) CaseOf(EquipPart part) => META.ToMeta(part).equipGroup switch
    {
        EquipGroup.Crystal => (Crystal1, Worn.crystalCaseAffectList),
        EquipGroup.Element => (Element1, Worn.elementCaseAffectList),
        EquipGroup.Resist => (Resist1, Worn.resistCaseAffectList),
        EquipGroup.Arousal => (Arousal1, Worn.arousalCaseAffectList),
        EquipGroup.LimitOver => (LimitOver1, Worn.limitOverCaseAffectList),
        EquipGroup.Refine => (Refine1, Worn.refineCaseAffectList),
        EquipGroup.Pet => part == AccompanyPet ? (AccompanyPet, null) : (PetCase1, Worn.petCaseAffectList),
        _ => (None, null),
    };

    // Equipment slot to send to the server. For a costume that covers several slots, the server determines them itself.
    static EquipPoint PointOf(EquipPart part, ItemElement? item) => item is not null && META.CheckCompositeAvatar(item.itemKind, item.itemsubKind)
        ? EquipPoint.Auto
        : (EquipPoint)META.ToMeta(part).equipPoint;

    static ServerApiResult ResultOf(PacketResult result) => result == PacketResult.PACKET_RES_OK ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
}
