using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Counts the stones that pay for slots and for wearing equipment below its level.</summary>
static class StoneCount
{
    /// <summary>Line that tells below a refusal how many stones are locked; empty if none are.</summary>
    public static string LockedText(int locked) =>
        locked > 0 ? $"\n<color=yellow>{StringTable.GetStringTable(StringTable.TableData.CommonLabel_ItemLockCount)}: {locked}</color>" : "";

    /// <summary>Calls back with the number of unlocked and of locked pieces of an item in bag and storage.</summary>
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
