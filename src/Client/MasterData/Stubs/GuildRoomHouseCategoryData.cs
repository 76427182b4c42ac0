/// <summary>
/// Loads no categories: Create returns false and elements carry no data.
/// </summary>
public sealed class GuildRoomHouseCategoryData : DataParseAllDicAbstract<int, GuildRoomHouseCategoryElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomHouseCategoryElement;
