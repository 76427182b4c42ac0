namespace GuildRoom;

/// <summary>A kind of furniture that a guild's workshop can make now.</summary>
public sealed class FurnitureCategoryInfo
{
    public GuildRoomHouseCategoryElement? element;

    /// <summary>End of the period in which this kind of furniture is offered; null if it is always offered.</summary>
    public DateTime? finish_time;

    public int category => element?.category ?? 0;
}
