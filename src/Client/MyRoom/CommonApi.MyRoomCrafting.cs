// Requests about making furniture in the player's house.
public partial class CommonApi
{
    /// <summary>
    /// Passes on the whole reply, so the caller reads the result from the packet itself.
    /// </summary>
    public static TaskHandle GetMyRoomCreateInfo(Action<MyRoomGetCreateInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomGetCreateInfoRequestPacket());

    public static TaskHandle GetMyRoomDeliveryInfo(Action<MyRoomGetDeliveryInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new MyRoomGetDeliveryInfoRequestPacket());

    /// <summary>
    /// Sends the items for one recipe in a single request; dst learns only the result, not what is
    /// still missing.
    /// </summary>
    public static TaskHandle MyRoomDeliveryItem(Action<ServerApiResult> dst, int recipe_id, MyRoomDeliveryItemInfo[] delivery_items) =>
        Ask<MyRoomDeliveryItemResponsePacket>(dst, new MyRoomDeliveryItemRequestPacket(recipe_id, delivery_items));

    /// <summary>
    /// The slot chosen here is the one to pass to AcceptMyRoomRecipe later.
    /// </summary>
    public static TaskHandle CreateStartMyRoomRecipe(Action<ServerApiResult> dst, int recipe_id, int slot_id) =>
        Ask<MyRoomStartCreateResponsePacket>(dst, new MyRoomStartCreateRequestPacket(recipe_id, slot_id));

    /// <summary>
    /// Names only the slot, not the recipe.
    /// </summary>
    public static TaskHandle AcceptMyRoomRecipe(Action<ServerApiResult> dst, int slot_id) =>
        Ask<MyRoomReceiveCreateItemResponsePacket>(dst, new MyRoomReceiveCreateItemRequestpacket(slot_id));
}
