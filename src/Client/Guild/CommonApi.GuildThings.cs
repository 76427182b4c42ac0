using static InventoryListResponsePacket;

// Requests for the guild's bulletin board and storage, and for items that members exchange for guild points.
public partial class CommonApi
{
    public static TaskHandle GuildMessagePostStart(Action<ServerApiResult> dst, string message) =>
        Ask<GuildMessagePostResponse>(dst, new GuildMessagePostRequest(message));

    public static TaskHandle GuildMessageListStart(Action<GuildMessageElement[]> dst) => GuildMessageListStart((entries, _) => dst(entries), 0, 100);

    /// <summary>Calls back with a page of entries from the bulletin board, and with whether there are more pages.</summary>
    public static TaskHandle GuildMessageListStart(Action<GuildMessageElement[], bool> dst, int limit_start, int row_count) =>
        NetManager.inst.ExchangePacket<GuildMessageListResponse>(reply => dst(reply.infoS!, reply.isNext), new GuildMessageListRequest(limit_start, row_count));

    /// <summary>Calls back with the items in the guild's storage, and the number of stacks that it can hold.</summary>
    public static TaskHandle ListupGuildGarageStart(Action<Bag[], int> dst) =>
        NetManager.inst.ExchangePacket<GuildGarageListResponsePacket>(reply => dst(reply.dataS!, reply.capacity), new GuildGarageListRequest());

    public static TaskHandle MoveFromGuildGarageStart(Action<ServerApiResult> dst, long item_uid, int amount) =>
        Ask<GuildGarageMovetoBagRespons>(dst, new GuildGarageMovetoBagRequest(item_uid, amount));

    public static TaskHandle MoveToGuildGarageStart(Action<ServerApiResult> dst, long item_uid, int amount) => MoveFromGuildGarageStart(dst, item_uid, -amount);

    public static TaskHandle PaymentGuildStart(Action<ServerApiResult> dst, long item_uid, int amount, bool is_garage = false) =>
        Ask<GuildPaymentRespons>(dst, new GuildPaymentRequest(item_uid, amount, is_garage));

    /// <summary>Gives several items to the guild. If the server refuses one of them, none are given.</summary>
    public static TaskHandle PaymentListGuildStart(Action<ServerApiResult> dst, GuildPaymentListRequest.ListInfo[] infoS) =>
        Ask<GuildPaymentListRespons>(dst, new GuildPaymentListRequest(infoS));
}
