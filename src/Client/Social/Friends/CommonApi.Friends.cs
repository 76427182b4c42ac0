public partial class CommonApi
{
    /// <summary>Sends a friend request. Calls back with the result and whether the other player has accepted.</summary>
    public static TaskHandle AskApplicationFriend(Action<ServerApiResult, bool> dst, int charactor_no, string message) =>
        NetManager.inst.ExchangePacketWithTrap<FriendAskRespons>(reply => dst(reply.result, reply.userResult),
            new FrinedAskRequest(charactor_no, message), reply => reply.charactor_no == charactor_no);

    /// <summary>
    /// Passes on just the result code; the cached friend list in FriendDatas is not changed here.
    /// </summary>
    public static TaskHandle AnswerApplicationFriend(Action<ServerApiResult> dst, int charactor_no, bool answer) =>
        Ask<FriendAnswerRespons>(dst, new FrinedAnswerRequest(charactor_no, answer));

    /// <summary>
    /// Leaves the cached list alone too, which is why RemoveTask calls DeleteFriend after a
    /// successful result.
    /// </summary>
    public static TaskHandle DelFriend(Action<ServerApiResult> dst, int charactor_no) => Ask<FriendDelRespons>(dst, new FrinedDelRequest(charactor_no));

    /// <summary>
    /// Hands the list straight to dst, bypassing the cache and lastUpdatedTime in FriendDatas,
    /// unlike FriendDatas.Update, which fills both.
    /// </summary>
    public static TaskHandle ListingFriend(Action<FriendInfo[]> dst, bool request_login) =>
        NetManager.inst.ExchangePacket<FriendInfoResponsePacket>(reply => dst(reply.infoS!), new FriendInfoRequestPacket(request_login));
}
