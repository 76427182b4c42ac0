/// <summary>Teleports a character, possibly the player's own, to another position.</summary>
public sealed class ForceWarpResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public Vector3 inPos;
    public bool ignore_range;
    public bool force_prefer;

    public override void Body(Codec c)
    {
        c.SeatNoWord(ref inSeatNumber);
        c.Vector3(ref inPos);
        c.Bool(ref ignore_range);
        c.Bool(ref force_prefer);
    }
}
