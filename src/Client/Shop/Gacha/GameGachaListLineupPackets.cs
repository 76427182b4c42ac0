/// <summary>Requests the possible prizes of a prize draw that is paid with items.</summary>
public sealed class GameGachaListRequest(int gacha_no) : RequestPacket
{
    public int gacha_no = gacha_no;

    public override void Body(Codec c) => c.I32(ref gacha_no);
}

public sealed class GameGachaListLineupResponse : ResponsePacket
{
    public struct LineupData
    {
        public int item_no;
        public bool new_flg;
        public short rare;
    }

    /// <summary>
    /// The predicate in GameGachaListLineupStart_New compares this number with the requested one to
    /// tell which reply belongs to the call.
    /// </summary>
    public int gacha_no;
    public LineupData[]? dataS = [];

    public override void Body(Codec c)
    {
        c.I32(ref gacha_no);
        c.List16(ref dataS, (c, ref prize) => c.I32(ref prize.item_no));
        if (!c.More())
            return;
        // The flags, then the rarities, follow as separate columns with one value per prize in the
        // order of dataS, so the list must come first. If the packet ends early, new_flg stays
        // false and rare stays 0.
        c.Each(dataS.AsSpan(), (c, ref prize) => c.Bool(ref prize.new_flg));
        if (c.More())
            c.Each(dataS.AsSpan(), (c, ref prize) => c.I16(ref prize.rare));
    }
}
