// Requests about players' houses and their owners.
public partial class CommonApi
{
    /// <summary>
    /// Hands over the whole reply packet. The overload below builds on it for callers that need
    /// only the result and the house.
    /// </summary>
    public static TaskHandle GetMyRoomBaseInfo(Action<MyRoomGetBaseInfoResponsePacket> dst, int character_no) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomGetBaseInfoRequestPacket(character_no));

    /// <summary>
    /// The number of parameters of the callback selects this overload. Check the result before
    /// using the house data.
    /// </summary>
    public static TaskHandle GetMyRoomBaseInfo(Action<ServerApiResult, MyRoomBaseInfo> dst, int character_no) =>
        GetMyRoomBaseInfo(reply => dst(reply.result, reply.Info), character_no);

    /// <summary>
    /// Only the result comes back, so a caller that needs the new house must request its base info
    /// afterwards.
    /// </summary>
    public static TaskHandle OpenMyRoom(Action<ServerApiResult> dst, int myroom_type) =>
        Ask<MyRoomOpenRoomResponsePacket>(dst, new MyRoomOpenRoomRequestPacket(myroom_type));

    /// <summary>Requests the types of houses that the character already owns.</summary>
    public static TaskHandle GetSelectableMyRoomTypes(Action<ServerApiResult, int[]> dst) =>
        NetManager.inst.ExchangePacket<MyRoomGetSelectableTypeResponsePacket>(reply => dst(reply.result, reply.TypeIds!), new MyRoomGetSelectableTypeRequestPacket());

    /// <summary>
    /// Takes a type ID such as those from GetSelectableMyRoomTypes.
    /// </summary>
    public static TaskHandle ChangeMyRoomType(Action<ServerApiResult> dst, int myroomType) =>
        Ask<MyRoomChangeTypeResponsePacket>(dst, new MyRoomChangeTypeRequestPacket(myroomType));

    /// <summary>
    /// Takes a product ID and a count, whereas selling takes the unique number of one owned piece.
    /// </summary>
    public static TaskHandle PurchaseMyRoomItem(Action<MyRoomPurchaseFurniureResponsePacket> dst, int product_id, int item_count) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomPurchaseFurniureRequestPacket(product_id, item_count));

    public static TaskHandle SellMyRoomItem(Action<MyRoomSellFurniureResponsePacket> dst, long item_unique_no) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomSellFurniureRequestPacket(item_unique_no));
}
