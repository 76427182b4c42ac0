using System.Collections;
using static OfficialPvElement;
using static OverheadPanel.OverheadIconCtrl.IconPositionType;
using static OverheadPanel.OverheadIconCtrl.IconType;

namespace OverheadPanel;

// The best players of the latest tournaments have a medal above their heads.
public partial class OverheadIconCtrl
{
    const int BestOrders = 3, LastOrder = 3;

    public void PvPRankingIconUpdate(FieldPlayerController owner) => CommonUtilBase.StartCoroutine(AddOrderIcons(owner));

    IEnumerator AddOrderIcons(FieldPlayerController owner)
    {
        var rankings = GameSystem.inst.officialPvRankingDatas;
        yield return new Until(() => rankings.isLoaded || !this.Exists() || !owner.Exists());
        if (!this.Exists() || !owner.Exists())
            yield break;
        // Icons may be updated several times while the rankings are still being loaded. Each update then adds its medals, so medals of
        // earlier updates are removed here.
        ClearIcon(ORDER);
        var places = rankings.pvpRanking
            .Select(ranking => (ranking.Key, ranking.Value.FindLastIndex(team => Array.Exists(team, member => member.char_no == owner.playerNo))))
            .Concat(rankings.gvgRanking.Select(ranking => (ranking.Key, ranking.Value.IndexOf(owner.guildNo))));
        foreach (var (tournamentNo, place) in places)
        {
            if (GlobalResources.instance.officialPvData.Find(tournamentNo) is not { } tournament)
                yield break;
            AddOrderIcon(tournament, ConvRank(place, tournament.IsTournament));
        }
    }

    /// <summary>
    /// Medal for a position in the ranking. In a league each position has its own medal; in a tournament all players who lost in the same
    /// round get the same one.
    /// </summary>
    public static int ConvRank(int place, bool isTournament)
    {
        var order = isTournament && place > 0 ? BitOperations.Log2((uint)place) + 1 : place;
        return order <= LastOrder ? order : -1;
    }

    public bool AddOrderIcon(OfficialPvElement tournament, int order)
    {
        if (order is < 0 or >= BestOrders)
            return false;
        var rule = GlobalResources.instance.officialPvRuleData.Find(tournament.finalselection_rule_no);
        var (prefix, position) = tournament.tournament_type switch
        {
            TournamentType.Pvp => ("order_d_", NameRight),
            TournamentType.TPvP when rule is { team_max_num: 1 } => ("order_d_", NameRight),
            TournamentType.TPvP => ("order_a_", NameRight),
            TournamentType.TGvG => ("order_b_", GuildNameRight),
            TournamentType.Gvg => ("order_c_", GuildNameRight),
            _ => ("", NameRight),
        };
        if (prefix.Length > 0)
            AddIcon(position, $"{prefix}{order + 1}", ORDER);
        return prefix.Length > 0;
    }
}
