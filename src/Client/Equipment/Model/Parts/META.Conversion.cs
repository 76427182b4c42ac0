using static EquipListResponsePacket;
using static GELM.IntegrateEquip.EquipPart;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Converts equipment between two forms: the equipment window has one dictionary, keyed by equipment slot, and the server has a separate
// list for each type.
public static partial class META
{
    /// <summary>Creates the dictionary for the current equipment, including the equipment cases.</summary>
    public static Dictionary<EquipPart, long> ConvertEquipInfo(EquipListResponsePacket response, List<Bag> bagList)
    {
        var map = new Dictionary<EquipPart, long>();
        MargeEquipInfo(map, response.inEquipItemList);
        MargeAvatarInfo(map, response.avatarItemList);
        map[Mount] = response.inEquipItemList[(int)EquipParts.MOUNT];
        map[Orb] = response.inEquipItemList[(int)EquipParts.Jewel];
        Fill(Crystal1, 6, response.crystalCaseAffectList);
        Fill(Element1, 6, response.elementCaseAffectList);
        Fill(Resist1, 6, response.resistCaseAffectList);
        Fill(Arousal1, 5, response.arousalCaseAffectList);
        Fill(LimitOver1, 5, response.limitOverCaseAffectList);
        Fill(Refine1, 5, response.refineCaseAffectList);
        Fill(PetCase1, 6, response.petCaseAffectList);
        map[AccompanyPet] = response.takingPetUid;
        OverrideCompositeEquip(map, bagList);
        return map;

        // Fills the window's slots for a case. If the case contains more items than the window has slots, the rest is left out.
        void Fill(EquipPart first, int places, List<long>? uids)
        {
            for (var slot = 0; slot < Math.Min(places, uids?.Count ?? 0); slot++)
                map[first + slot] = uids![slot];
        }
    }

    /// <summary>Creates the dictionary for a saved set. Sets contain no mount, no orb and no cases.</summary>
    public static Dictionary<EquipPart, long> ConvertEquipInfo(EquipSetLoadResponse response, List<Bag> bagList)
    {
        var map = new Dictionary<EquipPart, long>();
        MargeEquipInfo(map, response.equipItemList);
        MargeAvatarInfo(map, response.avatarItemList);
        OverrideCompositeEquip(map, bagList);
        return map;
    }

    public static void MargeEquipInfo(Dictionary<EquipPart, long> map, long[] equipUids)
    {
        foreach (var meta in PartsOfSets())
            map[meta.equipPart] = equipUids[(int)meta.serverEquipPart];
    }

    public static void MargeAvatarInfo(Dictionary<EquipPart, long> map, long[] avatarUids)
    {
        foreach (var meta in PartsOfCostumes())
            map[meta.equipPart] = avatarUids[(int)meta.serverAvatarPart];
    }

    /// <summary>Enters each one-piece costume in all the slots that it covers.</summary>
    public static void OverrideCompositeEquip(Dictionary<EquipPart, long> map, List<Bag> bagList)
    {
        foreach (var part in (EquipPart[])[AvatarRightWeapon, AvatarHead, AvatarTop, AvatarBottom])
        {
            if (map.GetValueOrDefault(part) is > 0 and var uid)
                Cover(map, bagList.Find(item => item.itemUniqueNo == uid).itemElement, uid);
        }
    }

    /// <summary>Enters an item in all slots of the dictionary that it covers.</summary>
    public static void Cover(Dictionary<EquipPart, long> map, ItemElement? item, long uid)
    {
        foreach (var part in CompositeEquipToEquipParts(item))
        {
            if (map.ContainsKey(part))
                map[part] = uid;
        }
    }

    public static long[] ConvertToEquipUids(IReadOnlyDictionary<EquipPart, long> map)
    {
        var uids = new long[(int)EquipParts.Max];
        foreach (var meta in PartsOfSets())
            uids[(int)meta.serverEquipPart] = map.GetValueOrDefault(meta.equipPart);
        return uids;
    }

    /// <summary>Creates the server's list of costumes. Each item appears in it only once, even if it covers several slots.</summary>
    public static long[] ConvertToAvatarUids(IReadOnlyDictionary<EquipPart, long> map)
    {
        var uids = new long[(int)AvatarParts.Max];
        foreach (var meta in PartsOfCostumes())
            uids[(int)meta.serverAvatarPart] = map.GetValueOrDefault(meta.equipPart);
        if (uids[(int)AvatarParts.Left] == uids[(int)AvatarParts.Right])
            uids[(int)AvatarParts.Left] = 0;
        for (var part = 1; part < uids.Length; part++)
        {
            if (uids[part] == uids[(int)AvatarParts.Top])
                uids[part] = 0;
        }
        return uids;
    }

    /// <summary>Slot in a character's appearance that corresponds to an equipment slot.</summary>
    public static EquipSite SiteOf(EquipPart part) => ToMeta(part) is { serverAvatarPart: not AvatarParts.None and var costume }
        ? EquipEnumConverter.AvatarPartsToEquipSite(costume)
        : EquipEnumConverter.EquipPartsToEquipSite(ToMeta(part).serverEquipPart);

    static IEnumerable<EquipPartsMeta> PartsOfSets() =>
        equipPartsMetas.Where(meta => meta.serverEquipPart is not (EquipParts.None or EquipParts.MOUNT or EquipParts.Jewel));

    static IEnumerable<EquipPartsMeta> PartsOfCostumes() => equipPartsMetas.Where(meta => meta.serverAvatarPart != AvatarParts.None);
}
