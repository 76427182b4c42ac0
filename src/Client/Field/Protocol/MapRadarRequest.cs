/// <summary>Requests the players nearby, for the minimap.</summary>
public sealed class MapRadarRequest(float radius_max, float radius_min) : RequestPacket
{
    public float radius_max = radius_max;
    public float radius_min = radius_min;

    public override void Body(Codec c)
    {
        c.F32(ref radius_max);
        c.F32(ref radius_min);
    }
}
