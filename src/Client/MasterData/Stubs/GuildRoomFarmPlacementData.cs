/// <summary>
/// Create ignores the bytes and returns false, so no placements load.
/// </summary>
public sealed class GuildRoomFarmPlacementData : DataParseRecordListAbstract<int, GuildRoomFarmPlacementElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomFarmPlacementElement;
