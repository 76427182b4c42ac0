using System.Collections;

/// <summary>The best of the last tournaments. There were none yet.</summary>
public sealed class OfficialPvRankingDatas
{
    public bool isLoaded { get; private set; }

    public IEnumerator Update()
    {
        isLoaded = true;
        yield break;
    }
}
