using System.Collections;
using static ServerApiResult;

namespace ChatRoom;

/// <summary>The chat room that the player's own character has joined.</summary>
public sealed partial class ChatRoomManager : Component
{
    public static ChatRoomManager Instance { get; private set; } = null!;

    public static int MAX_MEMBER_NUM => GlobalResources.instance.constData.chatRoomMaxMemberCount;

    /// <summary>ID of the joined chat room; 0 for none.</summary>
    public long GroupNo { get; private set; }
    public bool IsAcceptRoom { get; private set; }
    public bool IsRoomLeader { get; private set; }
    public bool IsRecruiting { get; private set; }

    protected override void OnCreate() => Instance = this;

    /// <summary>Requests from the server which chat room the character has joined.</summary>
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

    /// <summary>Clears the data of the joined chat room after the player has left it or it was closed.</summary>
    public void ResetRoom()
    {
        GroupNo = 0;
        IsAcceptRoom = false;
        IsRoomLeader = false;
        IsRecruiting = false;
        GameSystem.inst.chatDatas.CheckRemarkType();
    }

    // Sends a request. If it succeeds, the local data is updated before the caller's callback runs.
    static TaskHandle Exchange<T>(RequestPacket request, Action<T> callback, Action<T>? onSuccess = null) where T : ChatGroupResponsePacket =>
        NetManager.inst.ExchangePacket<T>(reply =>
        {
            if (reply.result == GAMEAPIRESULT_OK)
                onSuccess?.Invoke(reply);
            callback(reply);
        }, request);
}
