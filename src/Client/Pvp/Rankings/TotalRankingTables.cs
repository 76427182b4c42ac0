public abstract class TotalRankingData<T> : DataParseAllDicAbstract<int, T> where T : TotalRankingElement
{
    public T? Find(int id) => FindInternal(id);

    protected bool Create(string name, byte[]? bytes) => Create(name, bytes, reader => reader.ReadInt(), ReadElement, ranking => ranking.id);
}

/// <summary>Table of the rankings of characters.</summary>
public sealed class SoloRankingData : TotalRankingData<SoloRankingElement>
{
    public override bool Create(byte[]? bytes) => Create("SoloRankingV2", bytes);
}

public sealed class GuildRankingData : TotalRankingData<GuildRankingElement>
{
    public override bool Create(byte[]? bytes) => Create("GuildRanking", bytes);
}
