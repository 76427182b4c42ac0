using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// What is fed in the course of something larger.
public static partial class SmithyFlows
{
    /// <summary>Feeds an item, if there is something for it, and adds up what was too much. Calls back with whether it worked.</summary>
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
