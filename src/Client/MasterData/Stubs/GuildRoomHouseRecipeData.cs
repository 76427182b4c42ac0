/// <summary>
/// Parses no house recipes; Create returns false for any bytes.
/// </summary>
public sealed class GuildRoomHouseRecipeData : DataParseAllDicAbstract<int, GuildRoomHouseRecipeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomHouseRecipeElement;
