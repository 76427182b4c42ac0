/// <summary>Asks for the harvest of a ripe plot. The server decides it when it is asked for the first time.</summary>
public sealed class GuildRoomFarmHarvestRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public GuildRoomHarvestInfo[]? harvest_info = [];

    /// <summary>Quality of the plot for its next harvest.</summary>
    public int new_bonus_value;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref harvest_info, GuildRoomHarvestInfo.Body);
        if (c.More())
            c.I32(ref new_bonus_value);
    }
}

/// <summary>Takes a part of the harvest, or throws it away.</summary>
public sealed class GuildRoomFarmHarvestGainRequestPacket(
    int facility_type, int farm_kind, int farm_index, int harvest_index,
    bool request_get, bool is_bag, int gain_count)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index)
{
    public int harvest_index = harvest_index;

    /// <summary>True to take the part, false to throw it away.</summary>
    public bool request_get = request_get;

    /// <summary>Whether the items go into the bag. Otherwise they go to storage, or to the guild's stock of stone and wood.</summary>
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

/// <summary>Clears a plot, with any harvest that is left there.</summary>
public sealed class GuildRoomFarmHarvestClearRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestClearResponsePacket : ResultResponsePacket;
