/// <summary>Land that a guild has rented.</summary>
public struct GuildRoomRentalInfo
{
    /// <summary>Index of the guild's rental slot that holds the land.</summary>
    public int index;

    /// <summary>Key of the land in <see cref="GuildRoomFacilityData"/>.</summary>
    public int facility_type;

    /// <summary>Seconds until the rental ends.</summary>
    public int left_time;
    public int exp;

    public override readonly string ToString() => $"index{index} facility_type{facility_type} left_time{left_time} exp{exp}";

    internal static void Body(Codec c, ref GuildRoomRentalInfo info)
    {
        c.I32(ref info.index);
        c.I32(ref info.facility_type);
        c.I32(ref info.left_time);
        c.I32(ref info.exp);
    }
}
