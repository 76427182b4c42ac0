using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>What the server tells of the own bag.</summary>
static class BagPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOBDROP_ITEM, null, () => new MobdropResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYNOTIFY_REDUCE, null, () => new InventoryNotifyReduceResponsePacket());
        NetManager.AddSystemPacket<MobdropResponsePacket>(PACKET_TYPE_MOBDROP_ITEM, drop => InformTextWindow.ShowGainItemWindow(
            GlobalResources.instance.itemData.Find(drop.item_no), 1, drop.gainInventoryType == InventoryType.GARAGE));
        NetManager.AddSystemPacket(PACKET_TYPE_INVENTORYNOTIFYFULL, (_, _) => SceneManager.ShowInventoryNotifyFullMessage());
        NetManager.AddSystemPacket<InventoryNotifyReduceResponsePacket>(PACKET_TYPE_INVENTORYNOTIFY_REDUCE,
            _ => SceneManager.ResetInventoryNotifyFullMessage());
    }
}
