using System.Collections;
using static ServerApiResult;

namespace ChatRoom;

/// <summary>The chat room in which the own character is.</summary>
public sealed partial class ChatRoomManager : Component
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
}
