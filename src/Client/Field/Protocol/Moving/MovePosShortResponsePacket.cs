/// <summary>
/// Reports a character's new position; its direction stays the same. Coordinates are limited to 3276 units from the map's centre.
/// </summary>
public sealed class MovePosShortResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public Vector3 pos;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        c.SeatNoLo(ref inSeatNumber);
        c.Tenths(ref pos);
        c.SeatNoHi(ref inSeatNumber);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}
