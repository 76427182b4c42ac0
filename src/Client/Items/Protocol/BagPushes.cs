using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>What the server tells of the own bag.</summary>
static class BagPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOBDROP_ITEM, null, () => new MobdropResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYNOTIFYFULL, null, () => new InventoryNotifyFullResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYNOTIFY_REDUCE, null, () => new InventoryNotifyReduceResponsePacket());
        NetManager.AddSystemPacket<MobdropResponsePacket>(PACKET_TYPE_MOBDROP_ITEM, Find);
        NetManager.AddSystemPacket<InventoryNotifyFullResponsePacket>(PACKET_TYPE_INVENTORYNOTIFYFULL, _ => SceneManager.ShowInventoryNotifyFullMessage());
        NetManager.AddSystemPacket<InventoryNotifyReduceResponsePacket>(PACKET_TYPE_INVENTORYNOTIFY_REDUCE,
            _ => SceneManager.ResetInventoryNotifyFullMessage());
    }

    static void Find(MobdropResponsePacket drop)
    {
        if (GlobalResources.instance.itemData.Find(drop.item_no) is not { } item)
            return;
        InformTextWindow.ShowGainItemWindow(item, 1, drop.gainInventoryType == InventoryType.GARAGE);
        if (item.IsDigialCurrencyCoin)
            PlayerController.inst?.AddEffectStock(PlayerController.EffectType.DigialCurrency);
        else if (item.IsRareDrop)
            PlayerController.inst?.AddEffectStock(PlayerController.EffectType.RareDrop);
        if (item is { itemKind: ItemElement.NewItemKind.USE, isShortCut: > 0 } && ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.AllItemShortCutUpdate());
    }
}
