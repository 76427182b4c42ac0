/// <summary>Table of the points that each league rank requires, the highest rank first.</summary>
public sealed class LeagueRankData : DataParseRecordListAbstract<int, LeagueRankElement>
{
    const int BytesBeforeVersion = 9;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadVersion, ReadElement, band => band.version);

    public List<LeagueRankElement> Find(int version) => FindInternal(version);

    public LeagueUtil.LeagueRank RankOf(int points, int version) =>
        Find(version).Find(band => points >= band.under_Threshold)?.rank ?? LeagueUtil.LeagueRank.Rank_E;

    static int ReadVersion(BinaryStreamReader reader)
    {
        reader.Skip(BytesBeforeVersion);
        return reader.ReadInt();
    }
}

public sealed class LeagueRankElement : ITableRecord
{
    public LeagueUtil.LeagueRank rank;
    public int under_Threshold, upper_Threshold;

    /// <summary>Version of the rank table. Old versions are kept, so that older results can still be read.</summary>
    public int version;

    public void Fields(RecordCodec c)
    {
        c.U8(ref rank);
        c.I32(ref under_Threshold);
        c.I32(ref upper_Threshold);
        c.I32(ref version);
    }
}
