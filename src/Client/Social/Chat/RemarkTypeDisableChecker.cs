using ChatRoom;

/// <summary>Determines the chat channels that the player can use. A channel needs at least one possible reader, such as a party.</summary>
public sealed class RemarkTypeDisableChecker
{
    public bool Check(ChatType type) => type switch
    {
        ChatType.PARTY => PartyManager.inst is not { memberInfoS.Length: 0 },
        ChatType.GUILD => PlayerController.inst is { guildName.Length: > 0 },
        ChatType.ALLIANCE => PlayerController.inst is { alliNo: > 0 },
        ChatType.CHAT_ROOM => ChatRoomManager.Instance is { IsAcceptRoom: true },
        _ => true,
    };
}
