/// <summary>Requests the state of a farm plot.</summary>
public sealed class GuildRoomFarmSingleGetRequestPacket(int facility_type, int farm_kind, int farm_index)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index);

public sealed class GuildRoomFarmSingleGetResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public GuildRoomFacilityInfo info;

    /// <summary>The farm's experience and level for this kind of plot.</summary>
    public int exp, level;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        GuildRoomFacilityInfo.Body(c, ref info);
        c.I32(ref exp);
        c.I32(ref level);
    }
}
