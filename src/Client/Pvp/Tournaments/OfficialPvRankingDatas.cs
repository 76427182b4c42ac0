using System.Collections;

/// <summary>The best of the last tournaments. There were none yet.</summary>
public sealed class OfficialPvRankingDatas
{
    /// <summary>The teams of each tournament, the best first.</summary>
    public Dictionary<int, List<OfficialPvPteamMemberData[]>> pvpRanking { get; } = [];

    /// <summary>The guilds of each tournament, the best first.</summary>
    public Dictionary<int, List<int>> gvgRanking { get; } = [];

    public bool isLoaded { get; private set; }

    public IEnumerator Update()
    {
        isLoaded = true;
        yield break;
    }
}
