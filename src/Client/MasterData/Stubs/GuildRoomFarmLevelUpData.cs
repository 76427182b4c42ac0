/// <summary>
/// Parses no farm levels, because Create returns false without reading.
/// </summary>
public sealed class GuildRoomFarmLevelUpData : DataParseAllListAbstract<int, GuildRoomFarmLevelUpElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomFarmLevelUpElement;
