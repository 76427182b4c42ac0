using System.Runtime.CompilerServices;
using static PacketType;

static class ItemPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("creation", args => TellOfCreation(args.Result(), args.Int(1), args[2]));
        PacketRegistry.Add(PACKET_TYPE_INVENTRYLIST_BY_PAGE, () => new InventoryListByPageRequest(), () => new InventoryListByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GARAGE_LIST_BY_PAGE, () => new GarageListByPageRequest(), () => new GarageListByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GARAGE_LIST_KBN, () => new GarageListRequest(), () => new GarageListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYUSE, () => new InventoryUseRequestPacket(), () => new InventoryUseResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEMINFO, () => new ItemInfoRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ITEMINFO_UNKOWN, null, () => new ItemInfoUnkownResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEMINFO_WEAPON, null, () => new ItemInfoWeaponResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEMINFO_CLOTHING, null, () => new ItemInfoClothingResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEMINFO_CUSTOMIZED, null, () => new ItemInfoCustomizedResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORY_LOCK, () => new ItemLockRequest(), () => new ItemLockResponse());
        PacketRegistry.Add(PACKET_TYPE_SEL_SOME_ITEMS, () => new SellSomeItemsRequestPacket(), () => new SellSomeItemsResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BAG_FULL_ICON_NOTIFY, null, () => new BagFullIconNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BAG_FREE_ICON_NOTIFY, null, () => new BagFreeIconNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORY_ITEM_DUMP2, () => new InventoryItemDumpRequestPacket(), () => new InventoryItemDumpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYDUMP, () => new InventoryDumpRequestPacket(), () => new InventoryDumpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTRYLIST, () => new InventoryListRequestPacket(), () => new InventoryListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYLIST_BY_PAGE_VER2, () => new InventoryListByPageVer2Request(), () => new InventoryListByPageVer2ResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_INVENTORYLIST_FULL, () => new InventoryFullListRequestPacket(), () => new InventoryFullListResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GARAGE_MOVE_TOBAG_KBN, () => new GarageMovetoBagRequest(), () => new GarageMovetoBagRespons());
        PacketRegistry.Add(PACKET_TYPE_GET_ENABLE_ITEM_SPECIAL_BUFF_INFO,
            () => new EnableItemSpecialBuffRequestPacket(), () => new EnableItemSpecialBuffResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_ITEM_SPECIAL_BUFF_INFO, () => new ItemSpecialBuffRequestPacket(), () => new ItemSpecialBuffResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEM_SELL_HISTORY_BY_PAGE, () => new ItemSellHistoryByPageRequest(), () => new ItemSellHistoryByPageResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEM_SELL_HISTORY_BUYBACK, () => new ItemSellHistoryBuybackRequest(), () => new ItemSellHistoryBuybackResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BANK_DEPOSIT, () => new BankDepositRequest(), () => new BankDepositResponse());
        PacketRegistry.Add(PACKET_TYPE_BANK_WITHDRAW, () => new BankWithdrawRequest(), () => new BankWithdrawResponse());
        PacketRegistry.Add(PACKET_TYPE_BANK_GET_STATUS, () => new BankStatusRequest(), () => new BankStatusResponse());
        PacketRegistry.Add(PACKET_TYPE_ITEM_BOX_CONTENTS_LIST, () => new ItemBoxContentsListRequest(), () => new ItemBoxContentsListResponse());
        PacketRegistry.Add(PACKET_TYPE_OPEN_SOME_SETBOXS, () => new OpenSomeSetBoxsPacket(), () => new OpenSomeSetBoxsResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ITEM_EXCHANGE_EXEC, () => new ItemExchangeExecRequestPacket(), () => new ItemExchangeExecResponsePacket());
    }

    static void TellOfCreation(ServerApiResult result, int itemNo, string amount) => CommonApiBase.MessageBoxStart(result == ServerApiResult.GAMEAPIRESULT_OK
        ? $"生成成功:{GlobalResources.instance.itemData.Find(itemNo)?.jpName ?? "????"} x {amount}"
        : $"生成失敗:{result}");
}
