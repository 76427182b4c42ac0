using System.Collections;

namespace ChatRoom;

/// <summary>The chat room in which the own character is.</summary>
public sealed class ChatRoomManager : Component
{
    public static ChatRoomManager? Instance { get; private set; }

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

    public void ResetRoom() => (GroupNo, IsAcceptRoom, IsRoomLeader, IsRecruiting) = (0, false, false, false);
}
