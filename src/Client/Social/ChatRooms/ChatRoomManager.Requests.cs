namespace ChatRoom;

// Requests about chat rooms. If the server does not respond, nothing changes and the callback is not called.
public partial class ChatRoomManager
{
    const int WeakestMember = 1;

    public static TaskHandle GetRoomInfo(Action<ChatGroupInfoResponsePacket> callback) => Exchange(new ChatGroupInfoRequest(Instance.GroupNo), callback);

    /// <summary>Requests the chat rooms that are looking for members. Rooms of blocked players are left out.</summary>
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
            if (!reply.info.isPasswordLock)
                ForgetPassword();
            else if (isChangePassword)
                KeepPassword(password);
        });

    public static TaskHandle GetMemberInfo(Action<ChatGroupMemberListResponsePacket> callback, long groupNo) =>
        Exchange(new ChatGroupMemberListRequest(groupNo, 2), callback);

    /// <summary>Removes a member from the player's chat room.</summary>
    public static TaskHandle ForceLeaveForRoom(Action<ServerApiResult> callback, int characterNo) =>
        Exchange<ChatGroupKickoutResponsePacket>(new ChatGroupKickoutRequest(Instance.GroupNo, characterNo), reply => callback(reply.result));

    /// <summary>Adds a friend to the player's chat room.</summary>
    public static TaskHandle InviteRoomForFriend(Action<ServerApiResult> callback, int characterNo) =>
        Exchange<ChatGroupInviteResponsePacket>(new ChatGroupInviteRequest(Instance.GroupNo, characterNo), reply => callback(reply.result));

    public static void RemoveBlackListFromChatRoomAcceptInfos(ref ChatGroupInfoPacketData[]? rooms) =>
        rooms = [.. (rooms ?? []).Where(room => room.ownerCharacterNo <= 0 || !GameSystem.inst.blackListDatas.Contains(room.ownerCharacterNo))];
}
