namespace Morvik;

// Requests about friends, parties and the chat.
public static partial class ServerAPI
{
    public static TaskHandle FriendList(Action<FriendInfoResponsePacket> dest, bool isRequestLogin) =>
        netManager.ExchangePacket(dest, new FriendInfoRequestPacket(isRequestLogin));

    public static TaskHandle PartyInfo(Action<PartyInfoFromPartyNoResponse> dest, long partyNo) =>
        netManager.ExchangePacket(dest, new PartyGetInfoFromPartyNoRequest(partyNo));

    public static TaskHandle ChatHistory(Action<ChatLogGetResponsePacket> dest, ChatType chatType, long organizationNo, long loadStartHistoryNo, int dataCount) =>
        netManager.ExchangePacket(dest, new ChatLogGetRequestPacket(chatType, organizationNo, loadStartHistoryNo, dataCount));

    public static TaskHandle AnswerApplicationFriend(Action<FriendAnswerRespons> dest, int playerNo, bool isAnswer) =>
        netManager.ExchangePacket(dest, new FrinedAnswerRequest(playerNo, isAnswer));

    public static TaskHandle AnswerApplicationPartyInvite(Action<PartyInviteAnswerRespons> dest, int playerNo, bool isAnswer) =>
        netManager.ExchangePacket(dest, new PartyInviteAnswerRequest(playerNo, isAnswer));
}
