using System.Collections;

namespace GELM;

/// <summary>Titles that the player's character has earned, and the one that it shows.</summary>
public sealed class SoloRankingTrophyData(int playerNo)
{
    public int selectTrophyId { get; private set; }

    /// <summary>The earned titles; null until they have been loaded.</summary>
    public List<Elements>? selectableTrophyElementsList { get; private set; }

    public sealed record Elements(SoloRankingTrophyElement trophyElement, string rankingName);

    /// <summary>Loads the earned titles and the chosen one, if that has not been done yet.</summary>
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

    // Titles can also come from skill battles and from the league, so their names are searched in these tables as well.
    static string NameOf(int ranking) => GlobalResources.instance.soloRankingData.Find(ranking)?.name
        ?? GlobalResources.instance.technicalBattleData.Find(ranking)?.name
        ?? LeagueUtil.GetTitle(LeagueUtilBase.EntryRule.RankMatch);

    /// <summary>Chooses the title that the character shows; 0 for none. Players nearby see the change at once.</summary>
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
