using GELM.IntegrateEquip;
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;

namespace LocalServer;

/// <summary>Gear of characters, and the body parts on which it is worn.</summary>
static class Wardrobe
{
    const int FirstRemedies = 5;

    static readonly EquipParts[] AccessoryParts = [EquipParts.Accessory1, EquipParts.Accessory2, EquipParts.Accessory3, EquipParts.Accessory4];

    /// <summary>Gives a new character its initial items, and puts on those that can be worn.</summary>
    public static void DressNewcomer(Character character, Server server)
    {
        foreach (var no in server.Tables.charaCreateEquips.elements)
        {
            var item = server.Items.Add(new() { Owner = character.No, Place = (int)InventoryType.BAG, No = no, GotAt = server.Now });
            if (server.Tables.itemData.Find(no) is { } kind && PartsFor(kind, character, server) is [var part, ..])
                character.Worn.TryAdd(part, item.Uid);
        }
        // Gives new characters a few healing items for their first fight.
        if (server.Tables.itemData.Find(server.Tables.constData.autoHpPotionItemNos[0]) is { } remedy)
            Bag.Add(server, character, InventoryType.BAG, remedy, FirstRemedies);
    }

    /// <summary>Returns the body part for an item: the one that the player chose, or else the first free one that fits.</summary>
    public static EquipParts? PartFor(ItemElement kind, EquipPoint wish, Character character, Server server)
    {
        var parts = PartsFor(kind, character, server);
        if (wish == EquipPoint.Auto)
            return parts.Length == 0 ? null : parts.FirstOrDefault(part => part != EquipParts.Left && !character.Worn.ContainsKey(part), parts[0]);
        var asked = Array.Find(META.equipPartsMetas, part => part.equipPoint == (int)wish && part.serverEquipPart != EquipParts.None).serverEquipPart;
        return parts.Contains(asked) ? asked : null;
    }

    /// <summary>Adds the bonuses of all gear that a character wears, and the gear's average quality, to the sum.</summary>
    public static void AddTo(BuffAffectInfo sum, Character character, Server server)
    {
        var worn = character.Worn.Values.Select(uid => server.Items.Find(character, uid)).OfType<Item>().ToArray();
        var corrections = Corrections.Of(character, server);
        foreach (var item in worn)
            ItemWorth.Add(item, sum, server, corrections);
        if (corrections is not { soulgemDisabled: true })
            ItemWorth.AddSlots(worn, sum, server);
        // Mounts are worn like gear, but must not lower its average.
        var kinds = worn.Select(item => server.Tables.itemData.Find(item.No)).OfType<ItemElement>().Where(kind => !kind.isMountKeyItem).ToArray();
        sum.allEquipItemRank = Rank(_ => true);
        sum.equipRankWeapon = Rank(kind => kind.isWeapon);
        sum.equipRankArmor = Rank(kind => kind is { isWeapon: false, isAccessory: false });
        sum.equipRankAccessory = Rank(kind => kind is { isAccessory: true, itemsubKind: ItemElement.NewItemSubKind.ACCESSORY });
        sum.equipRankExcAccessory = Rank(kind => kind is
            { isAccessory: true, itemsubKind: not (ItemElement.NewItemSubKind.ACCESSORY or ItemElement.NewItemSubKind.FEATURE_RING) });
        sum.equipRankFeatureRing = Rank(kind => kind.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING);
        sum.equipRankArousal = Mean(worn.Where(CanGrow).Select(item => item.Arousals));
        sum.equipRankLimitOver = Mean(worn.Where(CanGrow).Select(item => item.LimitOverLevel));
        sum.equipRankRefine = Mean(worn.Where(CanGrow).Select(item => item.RefineLevel));
        sum.equipRankEquipElementLevel = Mean(worn.Where(CanGrow).Select(item => item.ElementItem == 0 ? 0
            : CommonUtilBase.GetElementLevel(CommonUtilBase.GetElementTypeByBuffItem(server.Tables.itemData.Find(item.ElementItem)))));
        sum.equipRankCrystalCase = RankOf(StatusCase.Runes);
        sum.equipRankElementCase = RankOf(StatusCase.Elements);
        sum.equipRankResistCase = RankOf(StatusCase.Protections);
        sum.equipRankEquipSoulOrbCase = RankOf(SoulOrbCase.Usual);
        sum.equipRankPetCase = Mean(server.Get<Pets>().Store.InCaseOf(character).Select(pet => (int)(server.Tables.petsData.Find(pet.No)?.rank ?? 0)));

        float Rank(Func<ItemElement, bool> isIt) => Mean(kinds.Where(isIt).Select(kind => (int)kind.itemLv));

        float RankOf(StatusCase place) => Mean(place.In(character, server).Select(item => (int)(server.Tables.itemData.Find(item.No)?.itemLv ?? 0)));

        bool CanGrow(Item item) => server.Tables.itemData.Find(item.No) is { isMebiusFlg: true };
    }

    static float Mean(IEnumerable<int> values) => values.Select(value => (float)value).DefaultIfEmpty().Average();

    /// <summary>
    /// Whether a character wears only allowed weapons and armour; an empty list allows everything. Accessories do not count.
    /// </summary>
    public static bool WearsOnly(Character character, int[] allowed, Server server) => allowed.Length == 0
        || character.Worn.Where(worn => worn.Key <= EquipParts.Under).Select(worn => server.Items.Find(character, worn.Value))
            .All(item => item is null || allowed.Contains(item.No));

    /// <summary>Whether an item fits a character's gender; most items fit both.</summary>
    public static bool IsFor(int sex, ItemElement kind) => kind.gender == 0 || (int)kind.gender == sex + 1;

    /// <summary>Body parts on which a character can wear an item.</summary>
    public static EquipParts[] PartsFor(ItemElement kind, Character character, Server server) => kind switch
    {
        { isWeapon: true } => kind.dualEquip ? [EquipParts.Right, EquipParts.Left] : [EquipParts.Right],
        { isArmor: false } => [],
        { isShield: true } => [EquipParts.Left],
        { isHead: true } => [EquipParts.Head],
        { isTop: true } => [EquipParts.Top],
        { isBottom: true } => [EquipParts.Under],
        { isMountKeyItem: true } => [EquipParts.MOUNT],
        { isJewel: true } => [EquipParts.Jewel],
        _ => kind.itemsubKind switch
        {
            ItemElement.NewItemSubKind.ACCESSORY =>
            [
                .. AccessoryParts.Take(BagSize.Accessories.Of(character, server)),
                .. AccessoryPlaces.Open(character, EquipPart.ArmorAccessory5, EquipPart.ArmorAccessory12, server),
            ],
            ItemElement.NewItemSubKind.FEATURE_RING => [.. AccessoryPlaces.Open(character, EquipPart.JobRing1, EquipPart.JobRing5, server)],
            ItemElement.NewItemSubKind.PIERCE => [EquipParts.Pierce1, EquipParts.Pierce2],
            ItemElement.NewItemSubKind.NECKLACE => [EquipParts.Necklace1],
            ItemElement.NewItemSubKind.BRACELET => [EquipParts.Bracelet1, EquipParts.Bracelet2],
            ItemElement.NewItemSubKind.ANKLET => [EquipParts.Anklet1, EquipParts.Anklet2],
            ItemElement.NewItemSubKind.CROWN => [EquipParts.Crown1],
            ItemElement.NewItemSubKind.BELT => [EquipParts.Belt1],
            ItemElement.NewItemSubKind.ELEMENT_ACCESSORY when server.Tables.constData.enableElementAccessory => [EquipParts.ElementAccessory],
            _ => [],
        },
    };
}
