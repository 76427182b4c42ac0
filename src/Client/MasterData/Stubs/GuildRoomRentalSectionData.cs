/// <summary>
/// Loads no rental sections, since Create returns false for any input.
/// </summary>
public sealed class GuildRoomRentalSectionData : DataParseAllDicAbstract<int, GuildRoomRentalSectionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildRoomRentalSectionElement;
