/// <summary>One group of players in the ranking of a defence battle.</summary>
public struct DefenseRanking
{
    public CharaInfo firstCharaInfo;
    public int score, rankingRank;

    /// <summary>ID with which the members of this group can be requested.</summary>
    public int dataNo;

    public struct CharaInfo
    {
        public int character_no, job_no, level;
        public string? name;

        internal void Body(Codec c)
        {
            c.I32(ref character_no);
            c.U8(ref job_no);
            c.U16(ref level);
            c.Str8(ref name);
        }
    }

    internal void Body(Codec c)
    {
        firstCharaInfo.Body(c);
        c.I32(ref score);
        c.I32(ref rankingRank);
        c.I32(ref dataNo);
    }
}
