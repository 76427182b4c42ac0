/// <summary>
/// Create leaves its bytes unread and returns false; slots are empty types.
/// </summary>
public sealed class GuildRoomHouseSlotData : DataParseAllDicAbstract<int, GuildRoomHouseSlotElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomHouseSlotElement;
