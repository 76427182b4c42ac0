using static SortFilterUtil;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Items that the player has gained since last opening the bag are marked, and are first in the list.
public partial class ItemBagController
{
    readonly string _seenKey = "ItemBagSeen" + CharacterKey.Own;
    readonly HashSet<long> _seen = [];

    /// <summary>False when the bag is opened for the first time, so that not all items count as new.</summary>
    bool _knowsWhatIsNew;

    protected override RefComparison OrderOf(SortKind kind)
    {
        var usual = base.OrderOf(kind);
        return (ref a, ref b) => IsNew(b).CompareTo(IsNew(a)) is not 0 and var order ? order : usual(ref a, ref b);
    }

    bool IsNew(Bag item) => _knowsWhatIsNew && !_seen.Contains(item.itemUniqueNo) && !equipChecker.IsUsed(item.itemUniqueNo);

    void RecallWhatWasSeen()
    {
        var seen = Preferences.GetText(_seenKey);
        _knowsWhatIsNew = seen.Length > 0;
        foreach (var uid in seen.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (long.TryParse(uid, out var number))
                _seen.Add(number);
        }
        itemList.onLoadCell = (cell, item) =>
        {
            if (cell.setStateText.Length == 0 && IsNew(item))
            {
                cell.setStateText = StringTable.GetStringTable(ApplyCheckUI4);
                cell.setStateColor = GameConstants.EMark_Color_Main;
            }
        };
    }

    void RememberWhatWasSeen() => Preferences.Set(_seenKey, string.Join(',', items.Select(item => item.itemUniqueNo)));
}
