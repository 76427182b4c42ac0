/// <summary>Asks what a ripe plot brings. That is settled with the first question.</summary>
public sealed class GuildRoomFarmHarvestRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public GuildRoomHarvestInfo[]? harvest_info = [];

    /// <summary>How well the plot will do next time.</summary>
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

    /// <summary>False to throw it away.</summary>
    public bool request_get = request_get;

    /// <summary>Otherwise it goes to the garage, or to the stone and wood of the guild.</summary>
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

/// <summary>Clears a plot of what is left of its harvest.</summary>
public sealed class GuildRoomFarmHarvestClearRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmHarvestClearResponsePacket : ResultResponsePacket;
