/// <summary>Data about a monster on the map.</summary>
public sealed class MobInfoResponsePacket : ResponsePacket
{
    public SeatNo inSeatNumber;
    public int inMonsterNumber;
    /// <summary>
    /// The speeds start at 1, so a packet that has not been read yet stands for normal speed and
    /// not for standstill.
    /// </summary>
    public float moveSpeed = 1, attackSpeed = 1, castSpeed = 1;
    public GameConstants.TeamType teamType;
    public byte hp_rate_100;
    public int level;
    public int wvwObjectId;
    public SeatNo playerSummonerSeatNo;
    public int playerSummonerCharaNo;
    public int fieldMobStatusNo;

    public override void Body(Codec c)
    {
        // The seat number travels in two pieces: the low part here and the high part after the
        // level. The value is complete only once SeatNoHi has run.
        c.SeatNoLo(ref inSeatNumber);
        c.I32(ref inMonsterNumber);
        c.F32(ref moveSpeed);
        c.F32(ref attackSpeed);
        c.F32(ref castSpeed);
        c.U8(ref teamType);
        c.U8(ref hp_rate_100);
        c.U16(ref level);
        c.SeatNoHi(ref inSeatNumber);
        c.I32(ref wvwObjectId);
        c.SeatNoWord(ref playerSummonerSeatNo);
        // Both trailing numbers are optional and stay 0 in a message that ends early.
        if (c.More())
            c.I32(ref playerSummonerCharaNo);
        if (c.More())
            c.I32(ref fieldMobStatusNo);
    }
}
