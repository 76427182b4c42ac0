using SystemExtension.GameNumber;
using static DungeonElement;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Dungeon;

/// <summary>Calculates how many runs of a dungeon a player can pay for. Items that restore DP are included.</summary>
/// <param name="cost">Cost of one run.</param>
/// <param name="campaign">Current campaign that lowers the cost, if any.</param>
/// <param name="dp">DP that the player has.</param>
/// <param name="items">Items in the player's bag and storage.</param>
public sealed class PlayBudget(RoomCost cost, RoutineCampaignElement? campaign, int dp, IEnumerable<Bag> items)
{
    readonly Bag[] free = [.. items.Where(item => !item.locked)];

    public int dpPerPlay { get; } = cost.hasDpCost ? (int)RoutineCampaignElement.GetValue(cost.dp, campaign?.dpMagnification ?? 1) : 0;

    IEnumerable<Bag> Remedies => free.Where(item => GlobalResources.instance.constData.ContainDpRepairItemNo(item.itemNo) && WorthOf(item) > 0);

    /// <summary>Returns how many runs the player can pay for, up to the given number. If it is 0, also returns the reason.</summary>
    public (int count, ConditionResult lack) LimitTo(int most)
    {
        var lack = ConditionResult.None;
        if (dpPerPlay > 0)
            Limit(dp + Remedies.Sum(item => WorthOf(item) * item.itemCount), dpPerPlay, ConditionResult.NotEnoughDp);
        if (cost.itemInfo.isValid)
            Limit(free.Where(item => item.itemNo == cost.itemInfo.itemNo).Sum(item => (long)item.itemCount), cost.itemInfo.count, ConditionResult.NotEnoughItem);
        return (most, lack);

        void Limit(long have, int each, ConditionResult otherwise)
        {
            most = (int)Math.Min(most, have / each);
            if (have < each)
                lack |= otherwise;
        }
    }

    /// <summary>Items that must be used to restore the missing DP for this many runs.</summary>
    public List<ItemCountPair> RemediesFor(int count) =>
        CommonUtil.MargeInventoryInfoToItemElement(CommonUtil.SearchCostItems(Remedies, (long)count * dpPerPlay - dp, _ => true, WorthOf));

    /// <summary>Text with the total cost of this many runs, and the rewards for each run.</summary>
    public string TextOf(int count, IEnumerable<ItemCountPair> rewards)
    {
        List<string> lines = [GetStringTable(IntegrateRoomAuto7, count)];
        List<string> costs = [];
        if (dpPerPlay > 0)
            costs.AddRange([((long)count * dpPerPlay).DpText().DpPrefixed(), .. RemediesFor(count).Select(item => item.ToString())]);
        if (cost.itemInfo is { isValid: true, itemElement: { } item })
            costs.Add(item.fullName.KeyCountText(count * cost.itemInfo.count));
        if (costs.Count > 0)
            lines.AddRange(["", $"{GetStringTable(IntegrateRoomAuto8)} {string.Join(", ", costs)} {GetStringTable(IntegrateRoomAuto9)}"]);
        var gains = rewards.Where(reward => reward.isValid).Select(reward => reward.ToString()).ToArray();
        if (gains.Length > 0)
            lines.AddRange(["", GetStringTable(CommonDungeonUI17), .. gains]);
        return string.Join('\n', lines).TrimEnd();
    }

    static long WorthOf(Bag item) => GlobalResources.instance.itemData.Find(item.itemNo)?.generalValue1 ?? 0;
}
