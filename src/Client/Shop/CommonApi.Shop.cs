public partial class CommonApi
{
    /// <summary>Asks the server to apply the account's subscriptions to the character.</summary>
    public static TaskHandle ShopCourseAffectStart(Action<ServerApiResult> dst) =>
        NetManager.inst.ExchangePacket<ShopCourseAffectResponse>(reply => dst(reply.result), new ShopCourseAffectRequest());

    /// <summary>Buys an item from any shop near the player that sells it.</summary>
    public static TaskHandle BuyItemStart(Action<ServerApiResult> dst, int item_id, int amount) =>
        NetManager.inst.ExchangePacket<BuyResponsePacket>(reply => dst(reply.result), new BuyRequestPacket(item_id, amount));

    public static TaskHandle SelItemStart(Action<ServerApiResult> dst, long item_uid, int amount) =>
        NetManager.inst.ExchangePacket<SelResponsePacket>(reply => dst(reply.result), new SelRequestPacket(item_uid, amount));

    public static TaskHandle SelSomeItemsStart(Action<SellSomeItemsResponsePacket> dst, long[] item_uids, int[] amounts) =>
        NetManager.inst.ExchangePacket(dst, new SellSomeItemsRequestPacket(item_uids, amounts));

    public static TaskHandle SelSomeItemsStart(Action<SellSomeItemsResponsePacket> dst, List<ItemUidAndAmount> itemDatas) =>
        NetManager.inst.ExchangePacket(dst, new SellSomeItemsRequestPacket([.. itemDatas]));

    /// <summary>
    /// Tells the server that the player has seen the newest sale. The full-width letter in the command's name is intended.
    /// </summary>
    public static void ConfirmNewSale() => GameCommandApi.RequestCommand("ConfirｍSale");
}
