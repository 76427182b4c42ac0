/// <summary>
/// Create returns false without parsing facilities, whatever bytes it is given.
/// </summary>
public sealed class GuildRoomFacilityData : DataParseAllDicAbstract<int, GuildRoomFacilityElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomFacilityElement;
