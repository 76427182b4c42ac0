/*
 * Raises the awakening count of gear by one per request. The handler joins the materials into one
 * list in a fixed order: the equal item if there is one, then rift stones, then the two groups of
 * crystals. Awaken relies on this order to split the list again by position. It checks the
 * requirements first and only then sets the price and changes the item.
 */
using Equip;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Awakens gear, which raises all its status values. This costs a second item of the same kind, stones and gold, and always succeeds.
/// </summary>
public sealed class Awakening : Feature
{
    public Awakening(Server server) : base(server) => OnPlayer<BuildArosalRequest>((player, request) =>
    {
        // An ID of 0 means that the player offers no second item, so the list starts with the rift
        // stones.
        AmountStackInfo[] equal = request.cost_item_uid == 0 ? [] : [new(request.cost_item_uid, 1)];
        Improvement.Run(player, request.tgt_item_uid, [.. equal, .. request.stone_itemS!, .. request.oab_itemS!, .. request.spc_itemS!],
            improvement => Awaken(player, improvement, equal.Length, request.stone_itemS!.Length),
            result => new BuildArosalResponse { result = result, sucess = result == GAMEAPIRESULT_OK });
    });

    ServerApiResult Awaken(Player player, Improvement improvement, int equals, int riftStones)
    {
        var item = improvement.Item;
        var kind = improvement.Kind;
        var materials = improvement.Materials;
        // The count that this awakening would reach. Limits, needed level, achievement and
        // materials are looked up for it, not for the current count.
        var count = item.Arousals + 1;
        if (!improvement.IsReleased(rules => rules.equipArousalReleaseLevel))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (!EquipArousalUtil.IsPossible(kind))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (count > EquipArousalUtil.GetMaxCount(kind))
            return GAMEAPIRESULT_BUILD_UP_BEYOND_LIMIT;
        if (item.Level < EquipArousalUtil.GetNeededLevel(kind, count))
            return GAMEAPIRESULT_TOO_LOW_LV;
        if (EquipArousalUtil.GetAchievement(kind, count) is { } deed && !player.Character.Achievements.Contains(deed.achive_no))
            return GAMEAPIRESULT_NOT_CLEAR_TRIGGER;
        // An equal item must be offered exactly when this step needs one. An unneeded one is
        // refused too, rather than used up for nothing.
        if (equals != (EquipArousalUtil.NeedsEqual(kind, count) ? 1 : 0))
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        if (equals > 0 && (materials[0].pile.Level < EquipArousalUtil.GetNeededLevelOfEqual(kind, count)
            || !EquipArousalUtil.IsEqual(kind, KindOf(materials[0].pile), count, Server.EventTime.Now)))
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        // With one equal item and two piles of rift stones, places 1 and 2 are checked as rift
        // stones and the rest from place 3 as crystals.
        if (!Fit(materials[equals..(equals + riftStones)], EquipArousalUtil.GetRiftStones(kind, count))
            || !Fit(materials[(equals + riftStones)..], EquipArousalUtil.GetCrystals(kind, count)))
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        improvement.Price = EquipArousalUtil.GetCost(kind);
        item.Arousals = count;
        if (Server.Tables.constData.enableArousalItemBuildLvReset)
        {
            // Awakening can be set to start the gear over at level 1, so the needed level has to
            // be reached again for the next step.
            item.Level = 1;
            item.Exp = 0;
        }
        return GAMEAPIRESULT_OK;
    }

    // The number of stones has to match exactly, so that none are wasted.
    bool Fit(List<(Item pile, int count)> stones, StoneNeed need) =>
        stones.Sum(stone => stone.count) == need.Count && stones.TrueForAll(stone => need.Fits(KindOf(stone.pile)));

    ItemElement KindOf(Item item) => Server.Tables.itemData.Find(item.No)!;
}
