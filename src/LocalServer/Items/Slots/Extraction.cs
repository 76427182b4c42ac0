/*
 * Moves awakening, limit-over and refining levels out of items. Each of the three is described by
 * a Way, so that two rules can serve all six requests. ToCaseItem moves a level from gear into a
 * new item for cases, and ToMaterials turns the level of such an item into materials. Answer
 * checks that there is a level at all, and runs the rule through Improvement.Run.
 */
using Equip;
using static ItemRemoveConvertElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Extracts improvements from gear, such as awakening levels, into separate items for cases. Also turns those items back into materials.
/// </summary>
public sealed class Extraction : Feature
{
    static readonly Way Arousal = new(ConvertType.Arousal, kind => kind.isArousalCase, (item, _) => item.Arousals, (from, to) =>
    {
        to.Arousals = from.Arousals;
        from.Arousals = 0;
    });

    /// <summary>
    /// The level for the check and the materials comes from a helper that also considers the event
    /// time, whereas Move transfers the stored level together with its experience.
    /// </summary>
    static readonly Way LimitOver = new(ConvertType.LimitOver, kind => kind.isLimitoverCase,
        (item, server) => EquipLimitOverUtil.GetBegunLevel(ItemRecords.Of(item, server), server.EventTime.Now), (from, to) =>
        {
            to.LimitOverLevel = from.LimitOverLevel;
            to.LimitOverExp = from.LimitOverExp;
            from.LimitOverLevel = 0;
            from.LimitOverExp = 0;
        });

    static readonly Way Refine = new(ConvertType.Refine, kind => kind.isRefineCase, (item, _) => item.RefineLevel, (from, to) =>
    {
        to.RefineLevel = from.RefineLevel;
        from.RefineLevel = 0;
    });

    public Extraction(Server server) : base(server)
    {
        Answer<ArosalRemoveRequestPacket, ArosalRemoveResponsePacket>(Arousal, ToMaterials);
        Answer<LimitOverRemoveRequestPacket, LimitOverRemoveResponsePacket>(LimitOver, ToMaterials);
        Answer<RefineRemoveRequestPacket, RefineRemoveResponsePacket>(Refine, ToMaterials);
        Answer<ArosalRemoveGainCaseItemRequestPacket, ArosalRemoveGainCaseItemResponsePacket>(Arousal, ToCaseItem);
        Answer<LimitOverRemoveGainCaseItemRequestPacket, LimitOverRemoveGainCaseItemResponsePacket>(LimitOver, ToCaseItem);
        Answer<RefineRemoveGainCaseItemRequestPacket, RefineRemoveGainCaseItemResponsePacket>(Refine, ToCaseItem);
    }

    /// <param name="Type">Kind of improvement in the table of materials.</param>
    /// <param name="IsFor">Whether an item for cases can hold this kind of improvement.</param>
    /// <param name="LevelOf">Returns an item's level of this improvement.</param>
    /// <param name="Move">Moves the improvement from the first item to the second.</param>
    sealed record Way(ConvertType Type, Predicate<ItemElement> IsFor, Func<Item, Server, int> LevelOf, Action<Item, Item> Move);

    /// <summary>
    /// Levels below 1 are refused here for both rules, so they can rely on having something to
    /// move.
    /// </summary>
    void Answer<TRequest, TReply>(Way way, Func<Player, Improvement, Way, ServerApiResult> rule)
        where TRequest : GrowthRemoveRequest
        where TReply : ResultResponsePacket, new() =>
        OnPlayer<TRequest>((player, request) => Improvement.Run(player, request.tgt_item_uid, costs: null,
            improvement => way.LevelOf(improvement.Item, Server) < 1 ? GAMEAPIRESULT_INVAILD_STATE : rule(player, improvement, way),
            result => new TReply { result = result }));

    ServerApiResult ToMaterials(Player player, Improvement improvement, Way way)
    {
        if (improvement.Item.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        if (player.Bag.IsInUse(improvement.Item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        // The level selects the row with the material and its amount. It has to be read before
        // Move, which sets it to 0.
        if (!way.IsFor(improvement.Kind) || Server.Tables.itemRemoveConvertData.Find(way.Type, way.LevelOf(improvement.Item, Server)) is not { } row
            || Server.Tables.itemData.Find(row.itemNo) is not { } material)
            return GAMEAPIRESULT_INVAILD_STATE;
        // The receiving item is thrown away: Move is called only to clear the level.
        way.Move(improvement.Item, new());
        improvement.Gains.Add((material, row.itemCount));
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult ToCaseItem(Player player, Improvement improvement, Way way)
    {
        // The reverse of the check in ToMaterials: items for cases are refused as a source. If
        // several kinds can hold the improvement, the first in the table is taken.
        if (way.IsFor(improvement.Kind) || Server.Tables.itemData.values.FirstOrDefault(kind => way.IsFor(kind)) is not { } holder)
            return GAMEAPIRESULT_INVAILD_STATE;
        var taken = new Item { No = holder.itemNo };
        // Move overwrites the receiver's level, so the receiver must be a fresh item.
        way.Move(improvement.Item, taken);
        // Returned takes the item itself, because it carries the level. An entry in Gains has only
        // a kind and an amount.
        improvement.Returned.Add(taken);
        return GAMEAPIRESULT_OK;
    }
}
