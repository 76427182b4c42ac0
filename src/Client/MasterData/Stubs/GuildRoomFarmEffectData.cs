/// <summary>
/// Create returns false for any input; the element type is empty.
/// </summary>
public sealed class GuildRoomFarmEffectData : DataParseRecordListAbstract<int, GuildRoomFarmEffectElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomFarmEffectElement;
