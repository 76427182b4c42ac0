/// <summary>Rents land for the guild.</summary>
public sealed class GuildRoomFacilityRentalRequestPacket(int facility_index, int facility_type, int rental_day, bool bNewRental) : RequestPacket
{
    /// <summary>Index of the guild's rental slot for the land.</summary>
    public int facility_index = facility_index;

    /// <summary>Key of the land in <see cref="GuildRoomFacilityData"/>.</summary>
    public int facility_type = facility_type;
    public int rental_day = rental_day;

    /// <summary>True to rent new land, false to extend the current rental.</summary>
    public bool bNewRental = bNewRental;

    public override void Body(Codec c)
    {
        c.I32(ref facility_index);
        c.I32(ref facility_type);
        c.I32(ref rental_day);
        c.Bool(ref bNewRental);
    }
}

public sealed class GuildRoomFacilityRentalResponsePacket : ResultResponsePacket;

/// <summary>Requests the kinds of land that can be rented.</summary>
public sealed class GuildRoomFacilityEnableRentalRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomFacilityEnableRentalResponsePacket : ResponsePacket
{
    /// <summary>
    /// Kinds of land that can be rented, as keys of <see cref="GuildRoomFacilityData"/>, and the guild's experience with each.
    /// </summary>
    public int[]? facility_type = [], facility_exp = [];

    public override void Body(Codec c)
    {
        var pairs = (facility_type ?? []).Zip(facility_exp ?? []).ToArray();
        c.List32(ref pairs, (c, ref pair) =>
        {
            c.I32(ref pair.First);
            c.I32(ref pair.Second);
        });
        facility_type = [.. pairs.Select(pair => pair.First)];
        facility_exp = [.. pairs.Select(pair => pair.Second)];
    }
}

/// <summary>Buys another rental slot, so that the guild can rent more land.</summary>
public sealed class GuildRoomRentalSectionOpenRequestPacket(int section_id) : RequestPacket
{
    public int section_id = section_id;

    public override void Body(Codec c) => c.I32(ref section_id);
}

public sealed class GuildRoomRentalSectionOpenResponsePacket : ResultResponsePacket;
