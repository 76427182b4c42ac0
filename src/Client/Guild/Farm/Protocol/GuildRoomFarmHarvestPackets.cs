/// <summary>
/// Requests the harvested items of a ripe plot. The server chooses them at random when they are requested for the first time.
/// </summary>
public sealed class GuildRoomFarmHarvestRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public GuildRoomHarvestInfo[]? harvest_info = [];

    /// <summary>Quality that the plot will have for its next harvest.</summary>
    public int new_bonus_value;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref harvest_info, GuildRoomHarvestInfo.Body);
        if (c.More())
            c.I32(ref new_bonus_value);
    }
}

/// <summary>Takes one of the harvested items, or throws it away.</summary>
public sealed class GuildRoomFarmHarvestGainRequestPacket(
    int facility_type, int farm_kind, int farm_index, int harvest_index,
    bool request_get, bool is_bag, int gain_count)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index)
{
    public int harvest_index = harvest_index;

    /// <summary>True to take the item, false to throw it away.</summary>
    public bool request_get = request_get;

    /// <summary>True to put the item into the bag. False puts it into storage, or stone and wood into the guild's stock.</summary>
    public bool is_bag = is_bag;
    public int gain_count = gain_count;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref harvest_index);
        c.Bool(ref request_get);
        c.Bool(ref is_bag);
        c.I32(ref gain_count);
    }
}

public sealed class GuildRoomFarmHarvestGainResponsePacket : ResultResponsePacket;

/// <summary>Clears a plot. Harvested items that were not taken are lost.</summary>
public sealed class GuildRoomFarmHarvestClearRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestClearResponsePacket : ResultResponsePacket;
