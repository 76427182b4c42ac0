using System.Runtime.CompilerServices;
using static PacketType;

static class ItemPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("creation", args => TellOfCreation(args.Result(), args.Int(1), args[2]));
        PacketRegistry.Add<InventoryListByPageRequest, InventoryListByPageResponsePacket>(PACKET_TYPE_INVENTRYLIST_BY_PAGE);
        PacketRegistry.Add<GarageListByPageRequest, GarageListByPageResponsePacket>(PACKET_TYPE_GARAGE_LIST_BY_PAGE);
        PacketRegistry.Add<GarageListRequest, GarageListResponsePacket>(PACKET_TYPE_GARAGE_LIST_KBN);
        PacketRegistry.Add<InventoryUseRequestPacket, InventoryUseResponsePacket>(PACKET_TYPE_INVENTORYUSE);
        PacketRegistry.AddRequest<ItemInfoRequestPacket>(PACKET_TYPE_ITEMINFO);
        PacketRegistry.AddReply<ItemInfoUnkownResponsePacket>(PACKET_TYPE_ITEMINFO_UNKOWN);
        PacketRegistry.AddReply<ItemInfoWeaponResponsePacket>(PACKET_TYPE_ITEMINFO_WEAPON);
        PacketRegistry.AddReply<ItemInfoClothingResponsePacket>(PACKET_TYPE_ITEMINFO_CLOTHING);
        PacketRegistry.AddReply<ItemInfoCustomizedResponsePacket>(PACKET_TYPE_ITEMINFO_CUSTOMIZED);
        PacketRegistry.Add<ItemLockRequest, ItemLockResponse>(PACKET_TYPE_INVENTORY_LOCK);
        PacketRegistry.Add<SellSomeItemsRequestPacket, SellSomeItemsResponsePacket>(PACKET_TYPE_SEL_SOME_ITEMS);
        PacketRegistry.AddReply<BagFullIconNotifyResponsePacket>(PACKET_TYPE_BAG_FULL_ICON_NOTIFY);
        PacketRegistry.AddReply<BagFreeIconNotifyResponsePacket>(PACKET_TYPE_BAG_FREE_ICON_NOTIFY);
        PacketRegistry.Add<InventoryItemDumpRequestPacket, InventoryItemDumpResponsePacket>(PACKET_TYPE_INVENTORY_ITEM_DUMP2);
        PacketRegistry.Add<InventoryDumpRequestPacket, InventoryDumpResponsePacket>(PACKET_TYPE_INVENTORYDUMP);
        PacketRegistry.Add<InventoryListRequestPacket, InventoryListResponsePacket>(PACKET_TYPE_INVENTRYLIST);
        PacketRegistry.Add<InventoryListByPageVer2Request, InventoryListByPageVer2ResponsePacket>(PACKET_TYPE_INVENTORYLIST_BY_PAGE_VER2);
        PacketRegistry.Add<InventoryFullListRequestPacket, InventoryFullListResponsePacket>(PACKET_TYPE_INVENTORYLIST_FULL);
        PacketRegistry.Add<GarageMovetoBagRequest, GarageMovetoBagRespons>(PACKET_TYPE_GARAGE_MOVE_TOBAG_KBN);
        PacketRegistry.Add<EnableItemSpecialBuffRequestPacket, EnableItemSpecialBuffResponsePacket>(PACKET_TYPE_GET_ENABLE_ITEM_SPECIAL_BUFF_INFO);
        PacketRegistry.Add<ItemSpecialBuffRequestPacket, ItemSpecialBuffResponsePacket>(PACKET_TYPE_GET_ITEM_SPECIAL_BUFF_INFO);
        PacketRegistry.Add<ItemSellHistoryByPageRequest, ItemSellHistoryByPageResponsePacket>(PACKET_TYPE_ITEM_SELL_HISTORY_BY_PAGE);
        PacketRegistry.Add<ItemSellHistoryBuybackRequest, ItemSellHistoryBuybackResponsePacket>(PACKET_TYPE_ITEM_SELL_HISTORY_BUYBACK);
        PacketRegistry.Add<BankDepositRequest, BankDepositResponse>(PACKET_TYPE_BANK_DEPOSIT);
        PacketRegistry.Add<BankWithdrawRequest, BankWithdrawResponse>(PACKET_TYPE_BANK_WITHDRAW);
        PacketRegistry.Add<BankStatusRequest, BankStatusResponse>(PACKET_TYPE_BANK_GET_STATUS);
        PacketRegistry.Add<ItemBoxContentsListRequest, ItemBoxContentsListResponse>(PACKET_TYPE_ITEM_BOX_CONTENTS_LIST);
        PacketRegistry.Add<OpenSomeSetBoxsPacket, OpenSomeSetBoxsResponsePacket>(PACKET_TYPE_OPEN_SOME_SETBOXS);
        PacketRegistry.Add<ItemExchangeExecRequestPacket, ItemExchangeExecResponsePacket>(PACKET_TYPE_ITEM_EXCHANGE_EXEC);
    }

    static void TellOfCreation(ServerApiResult result, int itemNo, string amount) => CommonApiBase.MessageBoxStart(result == ServerApiResult.GAMEAPIRESULT_OK
        ? $"生成成功:{GlobalResources.instance.itemData.Find(itemNo)?.jpName ?? "????"} x {amount}"
        : $"生成失敗:{result}");
}
