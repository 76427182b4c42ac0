using static StringTable.TableData;

// Notices about an item's restrictions, such as those on trading, and about its special properties.
public static partial class ItemDescription
{
    // Notice about trading an item. It depends on the trade state, which increases each time the item changes its owner.
    static string TradeNotice(ItemElement item, int tradeState)
    {
        var limit = item.isTrade == 1 ? 2 : 1;
        return Notice((item.isSlotAttachItem, item.isTradeMaster, tradeState) switch
        {
            (true, _, 2) => ItemDetailUI76,
            (true, _, 3) => ItemDetailUI77,
            (true, _, _) => NONE_DATA,
            (_, true, _) when tradeState <= limit => item.isTrade == 1 ? ItemDetailUI60 : NONE_DATA,
            (_, true, 2) => ItemDetailUI74,
            (_, true, 3) => ItemDetailUI75,
            (_, false, <= 3) => ItemDetailUI58,
            _ => NONE_DATA,
        });
    }

    static string Notices(ItemElement item) => (item.isRecycle ? Notice(ItemDetailUI72) : "") + (item.IsElementFixEquip() ? Notice(ItemDetailUI73) : "")
        + (item.dualEquip ? $"{Text(ItemDetailUI53)}\n\n" : "");

    /// <summary>
    /// Notice that names the saved equipment sets that contain an item, which must therefore be kept; empty if there are none.
    /// </summary>
    public static string SetNotice(InventoryListResponsePacket.Bag item, EquipSetManager.EquipSet[] sets)
    {
        var keeping = sets.Where(set => set.equipItemList.Contains(item.itemUniqueNo) || set.avatarItemList.Contains(item.itemUniqueNo)).Select(set => $"{set.setNo}");
        return keeping.Any() ? Notice(string.Format(StringTable.KeptInSet, string.Join(", ", keeping))) : "";
    }

    static string Notice(StringTable.TableData text) => text == NONE_DATA || Text(text) is not { Length: > 0 } line ? "" : Notice(line);

    static string Notice(string line) => $"{SetColorTag(ColorTag.yellow, line)}\n\n";
}
