/*
 * Loads the player's bag and storage and keeps the items that can be given away, so that Count can
 * tell how many of a kind there are.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Items in bag and storage that the player could give away: all that are neither locked nor in use.</summary>
public sealed class GuildGuardianDeliveryData
{
    public OrderedDictionary<InventoryType, List<Bag>> inventoryItemDic { get; private set; } = [];
    public ConsumableEquipChecker equipChecker { get; } = new();

    public IEnumerator UpdateTask()
    {
        Bag[] bag = [], garage = [];
        TaskHandle[] questions = [CommonApi.ListupBagStart((items, _) => bag = items), CommonApi.ListupGarageStart((items, _) => garage = items)];
        // Must be finished before Free runs, because Free asks the checker about each item.
        yield return equipChecker.Initialize();
        foreach (var question in questions)
            yield return question;
        // Replaced in one step at the end, so Count works with the earlier stock while loading.
        inventoryItemDic = new() { [InventoryType.BAG] = Free(bag), [InventoryType.GARAGE] = Free(garage) };
    }

    /// <summary>
    /// Adds up stacks from both places: 3 and 5 in the bag and 2 in storage give 10.
    /// </summary>
    public int Count(int itemNo) => inventoryItemDic.Values.Sum(items => items.Where(item => item.itemNo == itemNo).Sum(item => item.itemCount));

    List<Bag> Free(Bag[] items) => [.. items.Where(item => !item.locked && !equipChecker.CheckConsumable(item.itemUniqueNo))];
}
