/// <summary>Base class of all requests about a single plot of a guild's farm.</summary>
public abstract class FarmPlotRequestPacket(int facility_type, int farm_kind, int farm_index) : RequestPacket
{
    /// <summary>Key of the farm in <see cref="GuildRoomFacilityData"/>.</summary>
    public int facility_type = facility_type;
    public int farm_kind = farm_kind;

    /// <summary>Index of the plot among those of its kind, from 0.</summary>
    public int farm_index = farm_index;

    public override void Body(Codec c)
    {
        c.I32(ref facility_type);
        c.I32(ref farm_kind);
        c.I32(ref farm_index);
    }
}
