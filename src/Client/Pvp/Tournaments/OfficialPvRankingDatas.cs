using System.Collections;

/// <summary>Best teams and guilds of recent tournaments. Their members wear medals for some days.</summary>
public sealed class OfficialPvRankingDatas
{
    const int Best = 8;

    /// <summary>Best teams by tournament ID, the winner first.</summary>
    public Dictionary<int, List<OfficialPvPteamMemberData[]>> pvpRanking { get; private set; } = [];

    /// <summary>IDs of the best guilds by tournament ID, the winner first.</summary>
    public Dictionary<int, List<int>> gvgRanking { get; private set; } = [];

    public bool isLoaded { get; private set; }

    /// <summary>
    /// Whether the list contains the winners of all tournaments whose medals are currently worn. It is outdated if another tournament has
    /// ended since the last update.
    /// </summary>
    public bool isCurrent => isLoaded && Array.TrueForAll(Shown, tournament =>
        pvpRanking.ContainsKey(tournament.tournament_no) || gvgRanking.ContainsKey(tournament.tournament_no));

    static OfficialPvElement[] Shown => GlobalResources.instance.officialPvData.GetTournamentIconPeriod(SceneManager.serverTimeManager.EmulationTime);

    // Keep the old lists until all new ones have arrived.
    public IEnumerator Update()
    {
        Dictionary<int, List<OfficialPvPteamMemberData[]>> players = [];
        Dictionary<int, List<int>> guilds = [];
        foreach (var tournament in Shown)
        {
            int[] teams = [];
            yield return CommonApi.PvpGetTotalRankingStart(places => teams = [.. places.Take(Best).Select(place => place.character_no)],
                tournament.isPvP ? PvpTotalRankingCorse.OPvPFinal : PvpTotalRankingCorse.OGvGFinal, tournament.tournament_no);
            if (tournament.isPvP)
                players[tournament.tournament_no] = [];
            else
                guilds[tournament.tournament_no] = [.. teams];
            foreach (var team in tournament.isPvP ? teams : [])
                yield return CommonApi.OPvPGetMemberinfo(players[tournament.tournament_no].Add, tournament.tournament_no, team);
        }
        pvpRanking = players;
        gvgRanking = guilds;
        isLoaded = true;
        SceneManager.opcManager.UpdateLifeBarPanel(nameUpdate: false, iconUpdate: true);
        if (PlayerController.inst.Exists())
            PlayerController.inst.LifeBarUpdate(nameUpdate: false, iconUpdate: true);
    }
}
