namespace GuildRoom;

/// <summary>One of the guild's rental slots, each of which can hold one piece of rented land.</summary>
public sealed class FacilityRentalInfo
{
    public Facility facility;
    public int frame_index;
    public TimeSpan rest_time;

    /// <summary>Whether the guild has already bought this rental slot.</summary>
    public bool is_open;

    public bool is_permanent_open => facility.facility_element is { is_permanent_open: true };
    public bool is_rest_time_more_one_day => rest_time.Days >= 1;
    public bool is_empty => rest_time <= TimeSpan.Zero || facility.id == 0;
}
