using SystemExtension.GameNumber;
using static DungeonElement;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Dungeon;

/// <summary>How often a player can pay for a dungeon, also with what restores his DP.</summary>
/// <param name="cost">What each time costs.</param>
/// <param name="campaign">What makes it cheaper just now.</param>
/// <param name="dp">The DP that he has.</param>
/// <param name="items">What lies in his bag and in his garage.</param>
public sealed class PlayBudget(RoomCost cost, RoutineCampaignElement? campaign, int dp, IEnumerable<Bag> items)
{
    readonly Bag[] free = [.. items.Where(item => !item.locked)];

    public int dpPerPlay { get; } = cost.hasDpCost ? (int)RoutineCampaignElement.GetValue(cost.dp, campaign?.dpMagnification ?? 1) : 0;

    IEnumerable<Bag> Remedies => free.Where(item => GlobalResources.instance.constData.ContainDpRepairItemNo(item.itemNo) && WorthOf(item) > 0);

    /// <summary>The highest number of times, and what is missing if that is none.</summary>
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

    /// <summary>What restores the DP that are missing for so many times.</summary>
    public List<ItemCountPair> RemediesFor(int count) =>
        CommonUtil.MargeInventoryInfoToItemElement(CommonUtil.SearchCostItems(Remedies, (long)count * dpPerPlay - dp, _ => true, WorthOf));

    /// <summary>What so many times cost, and what each of them brings.</summary>
    public string TextOf(int count, IEnumerable<ItemCountPair> rewards)
    {
        List<string> lines = [GetStringTable(IntegrateRoomAuto7, count)];
        List<string> costs = [];
        if (dpPerPlay > 0)
            costs.AddRange([((long)count * dpPerPlay).DpText().DpPrefixed(), .. RemediesFor(count).Select(item => item.ToString())]);
        if (cost.itemInfo is { isValid: true, itemElement: { } item })
            costs.Add(item.fullName.KeyCountText(count * cost.itemInfo.count));
        if (costs.Count > 0)
            lines.AddRange(["", GetStringTable(IntegrateRoomAuto8), .. costs, GetStringTable(IntegrateRoomAuto9)]);
        var gains = rewards.Where(reward => reward.isValid).Select(reward => reward.ToString()).ToArray();
        if (gains.Length > 0)
            lines.AddRange(["", GetStringTable(CommonDungeonUI17), .. gains]);
        return string.Join('\n', lines).TrimEnd();
    }

    static long WorthOf(Bag item) => GlobalResources.instance.itemData.Find(item.itemNo)?.generalValue1 ?? 0;
}
