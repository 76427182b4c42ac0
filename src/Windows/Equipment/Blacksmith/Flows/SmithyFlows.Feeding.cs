using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Upgrades that are needed between other improvements, such as several evolutions in a row.
public static partial class SmithyFlows
{
    /// <summary>
    /// Upgrades an item with the given threads (upgrade materials), if there are any, and adds up those that were not needed. The callback
    /// receives true if that worked.
    /// </summary>
    static IEnumerator Feed(Action<bool> result, Dictionary<long, int> unused, long uid, List<Bag> threads)
    {
        var isFed = threads.Count == 0;
        if (!isFed)
        {
            yield return CommonApi.BuildupItem2Start(reply =>
            {
                isFed = reply.result == ServerApiResult.GAMEAPIRESULT_OK;
                foreach (var left in reply.not_use_cost_items ?? [])
                    unused[left.item_uid] = unused.GetValueOrDefault(left.item_uid) + left.item_amount;
            }, uid, [.. threads.Select(thread => thread.itemUniqueNo)], [.. threads.Select(thread => thread.itemCount)]);
        }
        result(isFed);
    }

    static IEnumerator TellUnused(Dictionary<long, int> unused, List<Bag> items)
    {
        if (unused.Count > 0)
            yield return Tell(string.Join('\n',
                unused.Select(left => $"{items.Find(item => item.itemUniqueNo == left.Key).fullName} x {left.Value}").Prepend(Text(EquipArousalUI79))));
    }
}
