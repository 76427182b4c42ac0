/// <summary>
/// Create returns false without parsing, so it fills no levels or object limits.
/// </summary>
public sealed class GuildRoomHouseLevelUpData : DataParseAllDicAbstract<int, GuildRoomHouseLevelUpElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomHouseLevelUpElement
{
    public int level, exp, floor_obj_max;
}
