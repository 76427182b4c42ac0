/// <summary>
/// Create returns false without reading seed items, null bytes included.
/// </summary>
public sealed class GuildRoomSeedItemData : DataParseAllDicAbstract<int, GuildRoomSeedItemElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomSeedItemElement;
