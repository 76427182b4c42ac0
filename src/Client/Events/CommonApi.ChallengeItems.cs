// Requests for challenge items. Nothing calls them, because this world has no such items.
public partial class CommonApi
{
    /// <summary>
    /// The callback gets the whole response packet, because the caller needs the list in it.
    /// Without a floor_id, 0 is sent.
    /// </summary>
    public static TaskHandle ChallengeItemListStart(Action<ChallengeItemListResponse> callback, int floor_id = 0) =>
        NetManager.inst.ExchangePacket(callback, new ChallengeItemListRequest(floor_id));

    /// <summary>
    /// Goes through Ask, so the callback gets only a ServerApiResult and not the response packet.
    /// </summary>
    public static TaskHandle ChallengeItemPayStart(Action<ServerApiResult> callback, int floor_id) =>
        Ask<ChallengeItemPayResponse>(callback, new ChallengeItemPayRequest(floor_id));

    /// <summary>
    /// The cost is named by the uid of an item, a long, and not by a floor as in the payment above.
    /// </summary>
    public static TaskHandle ChallengeItemExpertStart(Action<ServerApiResult> callback, long cost_item_uid) =>
        Ask<ChallengeItemExpertResponse>(callback, new ChallengeItemExpertRequest(cost_item_uid));

    public static TaskHandle ChallengeItemGainStart(Action<ServerApiResult> callback, int floor_id, bool to_garage, CatalogItemInfo request_item, int amount) =>
        Ask<ChallengeItemGainResponse>(callback, new ChallengeItemGainRequest(floor_id, to_garage, request_item, amount));
}
