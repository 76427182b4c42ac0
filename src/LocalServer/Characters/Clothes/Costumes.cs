using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;
using static EquipSetEquipFailInfo;
using static ItemElement.NewItemSubKind;

namespace LocalServer;

/// <summary>Costumes, which characters wear over their gear for the sake of appearance. They require neither a level nor a job.</summary>
static class Costumes
{
    static readonly AvatarParts[] AccessoryParts = [AvatarParts.Accessory1, AvatarParts.Accessory2, AvatarParts.Accessory3, AvatarParts.Accessory4];

    static readonly AvatarParts[] MoreAccessories = [AvatarParts.Accessory6, AvatarParts.Accessory7, AvatarParts.Accessory8];

    /// <summary>
    /// How many of the first four accessory slots a character can use for costumes. Occupied slots stay usable, even if the character is
    /// now entitled to fewer.
    /// </summary>
    public static int Accessories(Character character, Server server) =>
        Math.Max(BagSize.Extras.Of(character, server), Array.FindLastIndex(AccessoryParts, character.Costume.ContainsKey) + 1);

    /// <summary>Returns the body part for a costume: the one that the player chose, or else the first free one that fits.</summary>
    public static AvatarParts PartFor(ItemElement kind, EquipPoint wish, Character character, Server server)
    {
        var parts = PartsFor(kind, character, server);
        if (wish == EquipPoint.Auto)
            return parts.Length == 0 ? AvatarParts.None : parts.FirstOrDefault(part => part != AvatarParts.Left && !character.Costume.ContainsKey(part), parts[0]);
        return parts.Where(part => META.equipPartsMetas.Any(meta => meta.serverAvatarPart == part && meta.equipPoint == (int)wish)).FirstOrDefault(AvatarParts.None);
    }

    /// <summary>Puts a costume on a body part and takes off those that overlap with it. If it cannot be worn, returns the reason.</summary>
    public static EquipNgReason? PutOn(Character character, AvatarParts part, long uid, Server server)
    {
        if (server.Items.Find(character, uid) is not { } item || item.Place != (int)InventoryType.BAG && !Lending.IsLentOut(item)
            || server.Tables.itemData.Find(item.No) is not { } kind || IsOver(item, kind, server))
            return EquipNgReason.NgReason_Invalid;
        if (!PartsFor(kind, character, server).Contains(part))
            return EquipNgReason.NgReason_ItemSubType;
        if (item.BoundTo != 0 && item.BoundTo != character.No)
            return EquipNgReason.NgReason_ReleaseCharaNo;
        if (!Wardrobe.IsFor(character.Sex, kind))
            return EquipNgReason.NgReason_SexType;
        var covered = CoveredBy(kind, part);
        foreach (var (other, worn) in character.Costume.ToArray())
        {
            if (worn == uid || server.Items.Find(character, worn) is not { } below || server.Tables.itemData.Find(below.No) is not { } its
                || CoveredBy(its, other).Intersect(covered).Any())
                character.Costume.Remove(other);
        }
        character.Costume[part] = uid;
        return null;
    }

    public static bool TakeOff(Character character, long uid) =>
        character.Costume.FirstOrDefault(worn => worn.Value == uid, new(AvatarParts.None, 0)).Key is not AvatarParts.None and var part && character.Costume.Remove(part);

    /// <summary>IDs of the costume items that other players see, by body part; expired items are left out.</summary>
    public static int[] Shown(Character character, Server server)
    {
        var shown = new int[(int)AvatarParts.Max];
        foreach (var (part, uid) in character.Costume)
        {
            if (server.Items.Find(character, uid) is { } item && server.Tables.itemData.Find(item.No) is { } kind && !IsOver(item, kind, server))
                shown[(int)part] = item.No;
        }
        return shown;
    }

    static bool IsOver(Item item, ItemElement kind, Server server) =>
        kind.startTime > server.EventTime.Now || kind.endTime <= server.EventTime.Now || Hire.IsOver(item, server);

    static AvatarParts[] PartsFor(ItemElement kind, Character character, Server server) => kind switch
    {
        { isAvatar: false } => [],
        { isAvatarWeapon: true } => kind.dualEquip ? [AvatarParts.Right, AvatarParts.Left] : [AvatarParts.Right],
        { isCompositeArmor: true } => [AvatarParts.Top],
        _ => kind.itemsubKind switch
        {
            SHIELD => [AvatarParts.Left],
            HEAD => [AvatarParts.Head],
            TOP_BODY => [AvatarParts.Top],
            UNDER_BODY => [AvatarParts.Under],
            ACCESSORY =>
            [
                .. AccessoryParts.Take(Accessories(character, server)),
                .. server.Get<Courses>().HasAll(character) ? [AvatarParts.Accessory5] : Array.Empty<AvatarParts>(),
                .. MoreAccessories.Take(BagSize.MoreExtras.Of(character, server)),
            ],
            _ => [],
        },
    };

    // An item that covers several parts is worn on one of them and blocks the others.
    static IEnumerable<AvatarParts> CoveredBy(ItemElement kind, AvatarParts part) => kind switch
    {
        { isTwoHandWeapon: true } => [AvatarParts.Right, AvatarParts.Left],
        { isCompositeArmor: true } => META.CompositeEquipToEquipParts(kind).Select(covered => META.ToMeta(covered).serverAvatarPart),
        _ => [part],
    };
}
