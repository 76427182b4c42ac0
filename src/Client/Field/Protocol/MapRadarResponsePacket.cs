/// <summary>
/// Lists players for the minimap, in reply to a MapRadarRequest. Later blocks complete the elements
/// of the first list.
/// </summary>
public sealed class MapRadarResponsePacket : ResponsePacket
{
    public MapRadarElement[] dataS = [];

    public override void Body(Codec c)
    {
        c.List8(ref dataS!, (c, ref element) =>
        {
            c.U8(ref element.teamType);
            c.SeatNoLo(ref element.seatNo);
            c.Tenths(ref element.pos);
        });
        // Holds one upper part per element, in list order, so the list must be read first.
        if (c.More())
            c.Each(dataS, (c, ref element) => c.SeatNoHi(ref element.seatNo));
        // Replaces the team types read as single bytes above with 32-bit values.
        if (c.More())
            c.Each(dataS, (c, ref element) => c.I32(ref element.teamType));
    }

    public record struct MapRadarElement
    {
        public SeatNo seatNo;
        public int teamType;
        public Vector3 pos;
    }
}
