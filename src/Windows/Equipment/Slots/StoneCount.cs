using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Counts what slots and levels are paid with.</summary>
static class StoneCount
{
    /// <summary>Says below a refusal how many are locked; empty when none are.</summary>
    public static string LockedText(int locked) =>
        locked > 0 ? $"\n<color=yellow>{StringTable.GetStringTable(StringTable.TableData.CommonLabel_ItemLockCount)}: {locked}</color>" : "";

    /// <summary>Calls back with how many of an item lie in bag and garage, free ones first and then those that the player has locked.</summary>
    public static IEnumerator Fetch(Action<int, int> result, int itemNo)
    {
        var items = new List<Bag>();
        yield return CommonUtilBase.WhileConnecting(FetchAll());
        result(Count(isLocked: false), Count(isLocked: true));

        IEnumerator FetchAll()
        {
            yield return CommonApi.ListupBagStart((found, _) => items.AddRange(found));
            yield return CommonApi.ListupGarageStart((found, _) => items.AddRange(found));
        }

        int Count(bool isLocked) => items.Where(item => item.itemNo == itemNo && item.locked == isLocked).Sum(item => item.itemCount);
    }
}
