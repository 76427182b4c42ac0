using System.Collections;
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Messages by which the server reports changes to the player's bag.</summary>
static class BagPushes
{
    const float TimeToCount = 0.1f;

    static readonly List<(ItemElement item, bool isGarage)> found = [];

    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.AddReply<MobdropResponsePacket>(PACKET_TYPE_MOBDROP_ITEM);
        PacketRegistry.AddReply<InventoryNotifyFullResponsePacket>(PACKET_TYPE_INVENTORYNOTIFYFULL);
        PacketRegistry.AddReply<InventoryNotifyReduceResponsePacket>(PACKET_TYPE_INVENTORYNOTIFY_REDUCE);
        NetManager.AddSystemPacket<MobdropResponsePacket>(PACKET_TYPE_MOBDROP_ITEM, Find);
        NetManager.AddSystemPacket<InventoryNotifyFullResponsePacket>(PACKET_TYPE_INVENTORYNOTIFYFULL, _ => SceneManager.ShowInventoryNotifyFullMessage());
        NetManager.AddSystemPacket<InventoryNotifyReduceResponsePacket>(PACKET_TYPE_INVENTORYNOTIFY_REDUCE,
            _ => SceneManager.ResetInventoryNotifyFullMessage());
    }

    static void Find(MobdropResponsePacket drop)
    {
        if (GlobalResources.instance.itemData.Find(drop.item_no) is not { } item)
            return;
        if (found.Count == 0)
            CoroutineManager.Shared.StartTask(TellWhatWasFound());
        found.Add((item, drop.gainInventoryType == InventoryType.GARAGE));
        if (item.IsDigialCurrencyCoin)
            PlayerController.inst?.AddEffectStock(PlayerController.EffectType.DigialCurrency);
        else if (item.IsRareDrop)
            PlayerController.inst?.AddEffectStock(PlayerController.EffectType.RareDrop);
        if (item is { itemKind: ItemElement.NewItemKind.USE, isShortCut: > 0 } && ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.AllItemShortCutUpdate());
    }

    // Waits a moment before showing found items, because each one arrives in its own message and identical items are shown together.
    static IEnumerator TellWhatWasFound()
    {
        yield return new Seconds(TimeToCount);
        var kinds = found.GroupBy(piece => piece).ToArray();
        found.Clear();
        foreach (var pieces in kinds)
            InformTextWindow.ShowGainItemWindow(pieces.Key.item, pieces.Count(), pieces.Key.isGarage);
    }
}
