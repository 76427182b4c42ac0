using System.Collections;
using System.Globalization;
using System.Text;
using static ServerApiResult;

namespace ChatRoom;

/// <summary>The chat room in which the own character is.</summary>
public sealed class ChatRoomManager : Component
{
    public static ChatRoomManager Instance { get; private set; } = null!;

    /// <summary>How many a room can hold.</summary>
    public static int MAX_MEMBER_NUM => GlobalResources.instance.constData.chatRoomMaxMemberCount;

    /// <summary>0 for none.</summary>
    public long GroupNo { get; private set; }
    public bool IsAcceptRoom { get; private set; }
    public bool IsRoomLeader { get; private set; }
    public bool IsRecruiting { get; private set; }

    protected override void OnCreate() => Instance = this;

    /// <summary>Asks the server which room it is.</summary>
    public IEnumerator CheckAcceptRoom()
    {
        ChatGroupInfoPacketData[] rooms = [];
        yield return NetManager.inst.ExchangePacket<ChatGroupJoinedListResponsePacket>(reply => rooms = reply.chatGroupInfo!, new ChatGroupJoinedListRequest());
        if (rooms is not [var room, ..])
        {
            ResetRoom();
            yield break;
        }
        IsAcceptRoom = true;
        GroupNo = room.groupNo;
        IsRoomLeader = room.ownerCharacterNo == PlayerController.inst?.playerNo;
        if (IsRoomLeader)
            IsRecruiting = room.isRecruiting;
    }

    /// <summary>Forgets the room, which has no members any more.</summary>
    public void ResetRoom()
    {
        GroupNo = 0;
        IsAcceptRoom = false;
        IsRoomLeader = false;
        IsRecruiting = false;
        GameSystem.inst.chatDatas.CheckRemarkType();
    }

    // What changes here changes only after a yes, and before the caller hears of it.
    static TaskHandle Exchange<T>(RequestPacket request, Action<T> callback, Action<T>? onSuccess = null) where T : ChatGroupResponsePacket =>
        NetManager.inst.ExchangePacket<T>(reply =>
        {
            if (reply.result == GAMEAPIRESULT_OK)
                onSuccess?.Invoke(reply);
            callback(reply);
        }, request);

    // What the player does in rooms, and with them. Without an answer nothing changes, and there is no call back.

    const int WeakestMember = 1;

    public static TaskHandle GetRoomInfo(Action<ChatGroupInfoResponsePacket> callback) => Exchange(new ChatGroupInfoRequest(Instance.GroupNo), callback);

    /// <summary>The rooms that look for members, without those of players whom the own one has blocked.</summary>
    public static TaskHandle GetRoomList(Action<ChatGroupListResponsePacket> callback, string searchKeyword) =>
        Exchange<ChatGroupListResponsePacket>(new ChatGroupListRequest(searchKeyword), reply =>
        {
            RemoveBlackListFromChatRoomAcceptInfos(ref reply.chatGroupInfo);
            callback(reply);
        });

    public static TaskHandle CreateRoom(Action<ChatGroupCreateResponsePacket> callback, string comment, string password, int wantedMembers) =>
        Exchange(new ChatGroupCreateRequest(comment, password, WeakestMember, GameConstants.maxLimitConbatPower, wantedMembers), callback, reply =>
        {
            Instance.GroupNo = reply.info.groupNo;
            Instance.IsAcceptRoom = true;
            Instance.IsRoomLeader = true;
            Instance.IsRecruiting = true;
            if (reply.info.isPasswordLock)
                KeepPassword(password);
        });

    public static TaskHandle AcceptRoom(Action<ChatGroupJoinResponsePacket> callback, long groupNo, string password) =>
        Exchange(new ChatGroupJoinRequest(groupNo, password), callback, _ =>
        {
            Instance.GroupNo = groupNo;
            Instance.IsAcceptRoom = true;
            Instance.IsRoomLeader = false;
            Instance.IsRecruiting = false;
        });

    public static TaskHandle LeaveRoom(Action<ChatGroupLeaveResponsePacket> callback) => Exchange(new ChatGroupLeaveRequest(Instance.GroupNo), callback, _ =>
    {
        if (Instance.IsRoomLeader)
            ForgetPassword();
        Instance.ResetRoom();
    });

    public static TaskHandle ChangeRoomInfo(Action<ChatGroupChangeInfoResponsePacket> callback, string comment, bool isChangePassword, string password,
        int wantedMembers, bool isRecruiting) =>
        Exchange(new ChatGroupChangeInfoRequest
        {
            groupNo = Instance.GroupNo, comment = comment, isChangePassword = isChangePassword, password = password,
            fightPowerMin = WeakestMember, fightPowerMax = GameConstants.maxLimitConbatPower, wantedMembers = wantedMembers, isReqruiting = isRecruiting,
        }, callback, reply =>
        {
            Instance.IsRecruiting = reply.info.isRecruiting;
            if (reply.info is { isRecruiting: true, isPasswordLock: true })
                KeepPassword(password);
            else
                ForgetPassword();
        });

    public static TaskHandle GetMemberInfo(Action<ChatGroupMemberListResponsePacket> callback, long groupNo) =>
        Exchange(new ChatGroupMemberListRequest(groupNo, 2), callback);

    /// <summary>Takes a member out of the own room.</summary>
    public static TaskHandle ForceLeaveForRoom(Action<ServerApiResult> callback, int characterNo) =>
        Exchange<ChatGroupKickoutResponsePacket>(new ChatGroupKickoutRequest(Instance.GroupNo, characterNo), reply => callback(reply.result));

    /// <summary>Brings a friend into the own room.</summary>
    public static TaskHandle InviteRoomForFriend(Action<ServerApiResult> callback, int characterNo) =>
        Exchange<ChatGroupInviteResponsePacket>(new ChatGroupInviteRequest(Instance.GroupNo, characterNo), reply => callback(reply.result));

    public static void RemoveBlackListFromChatRoomAcceptInfos(ref ChatGroupInfoPacketData[]? rooms) =>
        rooms = [.. (rooms ?? []).Where(room => room.ownerCharacterNo <= 0 || !GameSystem.inst.blackListDatas.Contains(room.ownerCharacterNo))];

    // The leader sees again what others have to know to come in. The server cannot tell it.

    public const string PASSWORD_KEY = "CHAT_ROOM_KEY_{0}";

    static SecretFile Password => new(string.Format(CultureInfo.InvariantCulture, PASSWORD_KEY, Instance.GroupNo));

    /// <summary>Empty if none is kept for the own room.</summary>
    public string GetChatRoomPassword() => Encoding.UTF8.GetString(Password.Read() ?? []);

    static void KeepPassword(string password) => Password.Write(Encoding.UTF8.GetBytes(password));

    static void ForgetPassword() => Password.Delete();
}
