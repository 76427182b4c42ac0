using System.Collections;

namespace GELM;

/// <summary>The titles that the own character has earned, and the one it wears.</summary>
public sealed class SoloRankingTrophyData(int playerNo)
{
    public int selectTrophyId { get; private set; }

    /// <summary>None before the server has told them.</summary>
    public List<Elements>? selectableTrophyElementsList { get; private set; }

    public sealed record Elements(SoloRankingTrophyElement trophyElement, string rankingName);

    /// <summary>Asks once for both.</summary>
    public IEnumerator Load()
    {
        if (selectableTrophyElementsList is not null)
            yield break;
        yield return CommonApi.GetCharacterProfileStart(reply => selectTrophyId = reply.info.solo_ranking_trophy_id, playerNo);
        var tables = GlobalResources.instance;
        yield return CommonApi.GetSoloRankingTrophyInfo(reply => selectableTrophyElementsList =
        [
            .. from id in reply.trophyId!
               let trophy = tables.soloRankingTrophyData.Find(id)
               where trophy is not null
               select new Elements(trophy, NameOf(trophy.rankingId)),
        ], playerNo);
    }

    // Battles of skill and the league have titles, too.
    static string NameOf(int ranking) => GlobalResources.instance.soloRankingData.Find(ranking)?.name
        ?? GlobalResources.instance.technicalBattleData.Find(ranking)?.name
        ?? LeagueUtil.GetTitle(LeagueUtilBase.EntryRule.RankMatch);

    /// <summary>Wears a title; 0 takes it off. Everybody near sees it at once.</summary>
    public IEnumerator SetTrophy(Action<ServerApiResult> callBack, int trophyId)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.SetSoloRankingTrophy(reply => result = reply.result, trophyId);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
        {
            selectTrophyId = trophyId;
            if (PlayerController.inst is { } own)
            {
                own.soloRankingTrophyId = trophyId;
                own.LifeBarUpdate(nameUpdate: true, iconUpdate: false);
            }
        }
        callBack(result);
    }
}
