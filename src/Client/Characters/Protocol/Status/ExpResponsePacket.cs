/// <summary>Experience points that the player's own character has gained.</summary>
public sealed class ExpResponsePacket : ResponsePacket
{
    public long inGotExp, inGotExpPlus;
    public int inGotJobExp, inGotJobExpPlus;
    public sbyte inExpPercent, inJobExpPercent;
    public int inLevel;

    /// <summary>
    /// Whether the experience came from a monster. The message then also contains the monster's seat number (its ID on the map).
    /// </summary>
    public bool inIsMobSeatNumber;
    public SeatNo inMobSeatNumber;

    public override void Body(Codec c)
    {
        c.I32(ref inGotExp);
        c.I8(ref inExpPercent);
        c.I32(ref inGotJobExp);
        c.I8(ref inJobExpPercent);
        c.I32(ref inLevel);
        if (c.More())
        {
            c.I32(ref inGotExpPlus);
            c.I32(ref inGotJobExpPlus);
        }
        if (c.More())
        {
            c.Bool(ref inIsMobSeatNumber);
            c.SeatNoLo(ref inMobSeatNumber);
        }
        if (c.More())
            c.SeatNoHi(ref inMobSeatNumber);
        if (c.More())
        {
            c.I64(ref inGotExp);
            c.I64(ref inGotExpPlus);
        }
    }
}
