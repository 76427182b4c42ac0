/*
 * Handles requests that put an element stone into gear, raise the element for a limited time, take
 * the stone out, or make gear strong against a race. Each of them runs a rule through
 * Improvement.Run, which receives the rule's result and turns it into the reply. The rules only
 * change the item's ElementItem, ElementStone, RaisedUntil and Race. Bonuses later calls Add,
 * which derives the wearer's damage and protection from these fields, so both sides must agree on
 * their meaning.
 */
using Equip;
using static ItemElement.NewItemSubKind;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Gives gear an element, or strength against a race of monsters, and adds their effects to the wearer's bonuses.</summary>
public sealed class Elements : Feature
{
    /// <summary>
    /// Protection grows by 0.02 per element level and reaches its maximum of 0.1 at level 5. The
    /// race values count per piece: four pieces of armour against the same race give 4 * 0.03 =
    /// 0.12.
    /// </summary>
    const float ProtectionOfALevel = 0.02f, MostProtection = 0.1f, DamageToARace = 0.1f, ProtectionFromARace = 0.03f;

    /// <summary>Additional damage and additional protection, as fractions, if all worn weapons and armour have the same element.</summary>
    const float DamageOfAgreement = 0.1f, ProtectionOfAgreement = 0.1f;

    public Elements(Server server) : base(server)
    {
        // Creates the element case first, because its bonuses have to be added before those of this feature, which depend on them.
        server.Get<ElementCase>();
        server.Get<Bonuses>().Add(Add);
        OnPlayer<WeaponElementAddRequest>((player, request) => Improvement.Run(player, request.wepon_uid, costs: null,
            improvement => Give(player, improvement, request.insitem_no), result => new WeaponElementAddResponse { result = result }));
        OnPlayer<WeaponElementStrRequest>((player, request) => Improvement.Run(player, request.wepon_uid, costs: null,
            improvement => Raise(player, improvement, request.insitem_no), result => new WeaponElementStrResponse { result = result }));
        OnPlayer<WeaponElementRemoveRequest>((player, request) => Improvement.Run(player, request.wepon_uid, costs: null, Extract,
            result => new WeaponElementRemoveResponse { result = result }));
        OnPlayer<ItemTypeEnhancesRequest>((player, request) => Improvement.Run(player, request.targetItemUniqueID, costs: null,
            improvement => GiveRace(player, improvement, request.enhanceTypeID), result => new ItemTypeEnhancesResponse { result = result }));
        OnPlayer<EquipBuffListRequestPacket>((player, _) => player.Session.Send(new EquipBuffListResponsePacket
        {
            BuffEx = [.. Worn(player.Character).Where(IsRaised).Select(BuffOf)],
        }));
    }

    /// <summary>
    /// Puts a stone into gear, or replaces the one in it. A replaced stone is not added to the
    /// gains, so the player does not get it back this way. All checks come before the first change
    /// to the item.
    /// </summary>
    ServerApiResult Give(Player player, Improvement improvement, int stoneNo)
    {
        var item = improvement.Item;
        var kind = improvement.Kind;
        if (!improvement.IsReleased(rules => rules.equipAssignAttributeReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        // If the tables enable accessories with an element, gear takes no stones, and Agreement
        // reads the accessory instead.
        if (!CanHaveElement(kind) || kind.isAstra || kind.IsElementFixEquip() || Server.Tables.constData.enableElementAccessory)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Tables.itemData.Find(stoneNo) is not { itemsubKind: ELEMENT_GRANR } stone || CommonUtilBase.GetElementLevel1ByBuffItem(stone) == 0)
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        var given = CommonUtilBase.GetElementTypeByBuffItem(stone);
        // The gear's item level must be at least the level of the element: a stone of level 4 is
        // refused for gear of item level 3.
        if (kind.itemLv < CommonUtilBase.GetElementLevel(given))
            return GAMEAPIRESULT_INVAILD_STATE;
        // A job without a row in the tables is refused as well, because comparing null with the
        // rank gives false.
        if (EquipUpgradeUtil.IsStrongElement(given) && !(Server.Tables.jobData.FindByJobID(player.Character.Job)?.jobRank >= EquipUpgradeUtil.RankOfStrongElements
            && EquipUpgradeUtil.CanHaveStrongElement(ItemRecords.Of(item, Server), player.Character.Job)))
            return GAMEAPIRESULT_INVAILD_STATE;
        // Compares elements and not item numbers, so another stone with the same element is
        // refused too.
        if (given == CommonUtilBase.GetElementTypeByBuffItem(Server.Tables.itemData.Find(item.ElementItem)))
            return GAMEAPIRESULT_INVAILD_STATE;
        item.ElementItem = stoneNo;
        // Ends a running raise. ElementOf prefers the raising stone, so it would otherwise hide
        // the new element until the raise expires.
        item.ElementStone = 0;
        item.RaisedUntil = default;
        improvement.Price = kind.GetAssignElementCost();
        // Worn parts that the helper reports as incompatible with the new element are listed to be
        // taken off.
        improvement.TakenOff.AddRange(EquipUpgradeUtil.GetRepelledParts(WornBy(player.Character), item.Uid, given));
        // The item already has its new values when the stone turns out to be missing. This method
        // does not set them back, but only passes the failure on to Improvement.Run.
        return improvement.Use(stoneNo, 1) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    ServerApiResult Raise(Player player, Improvement improvement, int stoneNo)
    {
        // Add ignores raises under the same correction, so a stone used here would have no effect
        // on the bonuses.
        if (!player.Bag.IsWorn(improvement.Item) || Corrections.Of(player.Character, Server) is { pyroxeneDisabled: true })
            return GAMEAPIRESULT_INVAILD_STATE;
        // The stone's generalValue1 is the key of its buff, whose first row contains the duration
        // in seconds. BuffOf follows the same path.
        if (Server.Tables.itemData.Find(stoneNo) is not { } stone || !EquipUpgradeUtil.CheckElementStrengthening(stone, ItemRecords.Of(improvement.Item, Server))
            || Server.Tables.buffExData.Find(stone.generalValue1) is not [var buff, ..])
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        improvement.Item.ElementStone = stoneNo;
        // The time starts anew and is not added to the rest. With a duration of 600 seconds, a
        // second stone accepted after 200 seconds ends the raise 800 seconds after the first use.
        improvement.Item.RaisedUntil = Server.Now.AddSeconds(buff.effect_time);
        return improvement.Use(stoneNo, 1) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    // Removes the element from gear, and returns the stone from which it came.
    ServerApiResult Extract(Improvement improvement)
    {
        var item = improvement.Item;
        if (Server.Tables.itemData.Find(item.ElementItem) is not { } stone)
            return GAMEAPIRESULT_INVAILD_STATE;
        // Only the stone that gave the element is returned. A raising stone is lost, even if its
        // time has not run out.
        item.ElementItem = 0;
        item.ElementStone = 0;
        item.RaisedUntil = default;
        improvement.Gains.Add((stone, 1));
        return GAMEAPIRESULT_OK;
    }

    // Makes gear strong against a race of monsters. This is permanent: it can be neither removed nor changed.
    ServerApiResult GiveRace(Player player, Improvement improvement, int recipeNo)
    {
        var item = improvement.Item;
        var kind = improvement.Kind;
        if (!improvement.IsReleased(rules => rules.equipAssignRaceTypeReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!CanHaveElement(kind) || !kind.isMebiusFlg || item.Race != 0 || !player.Bag.IsWorn(item))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (Server.Tables.itemTypeEnhanceData.Find(recipeNo) is not { } recipe)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        item.Race = (int)recipe.type;
        improvement.Price = kind.GetAssignRaceTypeCost();
        // Entries without an ID are empty places in the recipe. All stops at the first material
        // that is lacking, when earlier ones have already been passed to Use. A recipe without
        // materials succeeds.
        return recipe.cost_items.Where(cost => cost.id > 0).All(cost => improvement.Use(cost.id, cost.num)) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    void Add(Character character, BuffAffectInfo sum)
    {
        // Without corrections the pattern does not match, so raises count.
        var burns = Corrections.Of(character, Server) is not { pyroxeneDisabled: true };
        foreach (var (part, uid) in character.Worn)
        {
            if (Server.Items.Find(character, uid) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind || !CanHaveElement(kind))
                continue;
            var element = ElementOf(item, kind, burns);
            // The right hand decides the element of attacks, and armour adds protection. A weapon
            // in another place does neither, but still counts for its race below.
            if (part == EquipListResponsePacket.EquipParts.Right)
                sum.equipElementType = (int)element;
            else if (!kind.isWeapon && element != ElementType.Unattributed1)
                AddProtection(ref sum.highElementResistStatusS, element);
            if (item.Race == 0)
                continue;
            if (kind.isWeapon)
                Races.DamageTo(item.Race, sum) += DamageToARace;
            else
                Races.ProtectionFrom(item.Race, sum) += ProtectionFromARace;
        }
        if (Agreement(character) is not ElementType.Unattributed1 and var agreed)
        {
            // The level is 0 because agreement adds only a share and must not increase the sum of
            // element levels.
            AddShare(ref sum.highElementUpStatusS, agreed, 0, DamageOfAgreement);
            AddShare(ref sum.highElementResistStatusS, agreed, 0, ProtectionOfAgreement);
        }
    }

    /// <summary>
    /// Element that all worn weapons and armour have in common, thanks to their stones. If the tables contain accessories with an element,
    /// the element of the worn accessory counts instead.
    /// </summary>
    ElementType Agreement(Character character)
    {
        if (Server.Tables.constData.enableElementAccessory)
            return (ElementType)(Server.Tables.itemData.Find(Worn(EquipListResponsePacket.EquipParts.ElementAccessory)?.No ?? 0)?.generalValue1 ?? 0);
        var right = Worn(EquipListResponsePacket.EquipParts.Right);
        var isForBothHands = Server.Tables.itemData.Find(right?.No ?? 0) is { isTwoHandWeapon: true };
        // A two-handed weapon fills both hands here. Otherwise, the empty left hand would count as
        // a piece of its own and could prevent agreement.
        Item?[] pieces =
        [
            right, isForBothHands ? right : Worn(EquipListResponsePacket.EquipParts.Left), Worn(EquipListResponsePacket.EquipParts.Head),
            Worn(EquipListResponsePacket.EquipParts.Top), Worn(EquipListResponsePacket.EquipParts.Under),
        ];
        // Reads only ElementItem, so neither raises nor fixed elements count here. The pieces
        // agree if exactly one distinct element is left.
        var elements = pieces.Select(piece => CommonUtilBase.GetElementTypeByBuffItem(Server.Tables.itemData.Find(piece?.ElementItem ?? 0))).Distinct();
        return elements.ToArray() is [var element] ? element : ElementType.Unattributed1;

        Item? Worn(EquipListResponsePacket.EquipParts part) => Server.Items.Find(character, character.Worn.GetValueOrDefault(part));
    }

    /// <summary>
    /// The maximum applies to each piece and not to the sum: level 3 gives 0.06, level 7 gives 0.1,
    /// and both together give 0.16 if they are of the same basic element.
    /// </summary>
    static void AddProtection(ref HighElementCaseStatus[]? sums, ElementType element)
    {
        var level = CommonUtilBase.GetElementLevel(element);
        AddShare(ref sums, element, level, Math.Min(level * ProtectionOfALevel, MostProtection));
    }

    /// <summary>
    /// Adds to the entry of the basic element, so that different levels of it share one entry.
    /// Levels 2 and 3 from two pieces become level 5 with a value of 0.04 + 0.06 = 0.1. The array
    /// is replaced and not changed in place, which is why it is passed by reference.
    /// </summary>
    static void AddShare(ref HighElementCaseStatus[]? sums, ElementType element, int level, float share)
    {
        var kind = CommonUtilBase.GetElementLevel1(element);
        // If there is no entry yet, Find returns the default value, whose level and value have to
        // be 0 for the addition below.
        var old = Array.Find(sums ?? [], sum => sum.attribute == kind);
        sums = [.. (sums ?? []).Where(sum => sum.attribute != kind), new() { attribute = kind, level = old.level + level, value = old.value + share }];
    }

    /// <summary>
    /// A running raise comes first, then an element that is fixed for this kind of gear, and last
    /// the stone in it.
    /// </summary>
    ElementType ElementOf(Item item, ItemElement kind, bool burns) =>
        burns && IsRaised(item) ? CommonUtilBase.GetElementTypeByBuffItem(Server.Tables.itemData.Find(item.ElementStone))
        : kind.GetElementFixEquipElement()?.GetElementType() ?? CommonUtilBase.GetElementTypeByBuffItem(Server.Tables.itemData.Find(item.ElementItem));

    static bool CanHaveElement(ItemElement kind) => kind.isWeapon || kind is { isArmor: true, isAccessory: false, isJewel: false };

    /// <summary>
    /// Worn entries whose item cannot be found are left out, so the lookup in the last step finds
    /// an item.
    /// </summary>
    Dictionary<EquipListResponsePacket.EquipParts, InventoryListResponsePacket.Bag> WornBy(Character character) => character.Worn
        .Where(worn => Server.Items.Find(character, worn.Value) is not null)
        .ToDictionary(worn => worn.Key, worn => ItemRecords.Of(Server.Items.Find(character, worn.Value)!, Server));

    IEnumerable<Item> Worn(Character character) => character.Worn.Values.Select(uid => Server.Items.Find(character, uid)).OfType<Item>();

    /// <summary>
    /// Expiry is only a comparison of times. ElementStone keeps its value afterwards, so code must
    /// call this method and not test the stone alone.
    /// </summary>
    bool IsRaised(Item item) => item.ElementStone != 0 && Server.Now < item.RaisedUntil;

    BuffExInfo BuffOf(Item item)
    {
        var id = Server.Tables.itemData.Find(item.ElementStone)?.generalValue1 ?? 0;
        var whole = Server.Tables.buffExData.Find(id) is [var buff, ..] ? buff.effect_time : 0;
        // The time used is the whole duration minus the rest: with 600 seconds in total and 150
        // left, it is 450.
        return new()
        {
            id = id, item_no = item.ElementStone, target_item_no = item.No, target_item_uid = item.Uid,
            time_abs_end = whole, time_abs_use = whole - (int)(item.RaisedUntil - Server.Now).TotalSeconds,
        };
    }
}
