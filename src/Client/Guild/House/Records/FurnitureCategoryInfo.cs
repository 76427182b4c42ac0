namespace GuildRoom;

/// <summary>A heading under which a guild's hall makes furniture now.</summary>
public sealed class FurnitureCategoryInfo
{
    public GuildRoomHouseCategoryElement? element;

    /// <summary>None if it stays.</summary>
    public DateTime? finish_time;

    public int category => element?.category ?? 0;
}
