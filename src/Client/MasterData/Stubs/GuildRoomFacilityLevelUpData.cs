/// <summary>
/// Loads no level-up rows; Create ignores its argument and returns false.
/// </summary>
public sealed class GuildRoomFacilityLevelUpData : DataParseAllListAbstract<int, GuildRoomFacilityLevelUpElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomFacilityLevelUpElement;
