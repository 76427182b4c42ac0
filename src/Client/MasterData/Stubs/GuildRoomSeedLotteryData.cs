/// <summary>
/// Parses no lottery rows: Create ignores the bytes and returns false.
/// </summary>
public sealed class GuildRoomSeedLotteryData : DataParseAllListAbstract<int, GuildRoomSeedLotteryElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomSeedLotteryElement;
