/// <summary>Table of the rankings in which the best players earn a trophy.</summary>
public sealed class TrophyRankingData : DataParseAllDicAbstract<int, TrophyRankingElement>
{
    public override bool Create(byte[]? bytes) => Create("TrophyRanking", bytes, reader => reader.ReadInt(), ReadElement, trophy => trophy.id);

    public TrophyRankingElement? Find(int id) => FindInternal(id);
}

public sealed class TrophyRankingElement : ITableRecord
{
    public enum ScoreType
    {
        Score,
        Msec,
        Sec,
        CountBody,
    }

    public int id;
    public string title = "";

    /// <summary>Lowest position that still earns the trophy.</summary>
    public int limitRank;
    public ScoreType scoreType;

    /// <summary>Name of the trophy's picture. {0} is replaced by the position in the ranking.</summary>
    public string imageName = "";

    /// <summary>Key of the text that shows the score; empty for the default text.</summary>
    public string customShowFormat = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref title, id, column: 1);
        c.I32(ref limitRank);
        c.I32(ref scoreType);
        c.Str8(ref imageName);
        c.Skip(4);
        c.Str8(ref customShowFormat);
    }
}
