using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>Ranking of the teams in a tournament. Names are loaded when their rows come into view.</summary>
public abstract class RankingContentViewControllerAbstract : TournamentPage
{
    const int MostRows = 8;

    PvpTotalRankingResponsePacket? ranking;
    bool isFinal;

    public OnORankingContentView contentView => Object.Get<OnORankingContentView>()!;

    /// <summary>Teams in the order of the ranking. The entries contain team IDs in place of character IDs.</summary>
    protected PvpTotalRanking[] teams => ranking?.infoS ?? [];

    protected static T Create<T>(string template, bool isFinal) where T : RankingContentViewControllerAbstract, new()
    {
        var page = Create<T>(template);
        page.isFinal = isFinal;
        return page;
    }

    protected override void OnCreate()
    {
        contentView.descText.Object.Active = false;
        contentView.rankingList.onLoadCellEvent.Add((cell, index) =>
        {
            if (index < 0 || index >= teams.Length)
                return;
            var bar = cell.Get<RankingBar>()!;
            bar.button.OnClick.Clear();
            bar.button.OnClick.Add(() => OnClickTeamCell(teams[index]));
            bar.StopAllTasks();
            bar.SetPicture(0, isGuild: false);
            ShowTeam(bar, index, teams[index].name ?? "");
            bar.StartTask(UpdateCell(bar, index));
        });
    }

    protected override IEnumerator UpdateContentInternal() =>
        CommonUtilBase.WhileConnecting(tournamentData.Ranking(Show, isFinal ? tournamentData.finalRankingCorse : tournamentData.qualifyRankingCorse));

    /// <summary>Loads the missing data of a row, such as the team's name.</summary>
    protected abstract IEnumerator UpdateCell(RankingBar bar, int index);

    protected abstract void OnClickTeamCell(PvpTotalRanking team);

    protected virtual void OnFilled()
    {
    }

    /// <summary>Shows the points of a team.</summary>
    internal static void ShowPoints(RankingBar bar, PvpTotalRanking team, bool isExtraScore)
    {
        bar.pointText.Value = $"{(isExtraScore ? team.killdeath_point : team.pvp_point):#,0} BP";
        bar.descText.Object.Active = isExtraScore;
        bar.descText.Value = GetStringTable(OfficialPvPRankingUI5, team.pvp_point);
        if (isExtraScore)
            bar.SetSecondPoints(string.Format(CupDamage, team.short_sub_score.ToString("#,0")), hasIcon: false);
    }

    protected void ShowTeam(RankingBar bar, int index, string name, int level = 0, string job = "")
    {
        bar.SetInfo(index + 1, name, level, job);
        ShowPoints(bar, teams[index], ranking!.isExtraScore);
        if (tournamentData.pvpElement.isCombatPowerQualify && !isFinal)
            bar.pointText.Value = $"{GetStringTable(Common_CombatPowerLabel)}: {teams[index].pvp_point:#,0}";
    }

    void Show(PvpTotalRankingResponsePacket? reply)
    {
        ranking = reply;
        contentView.descText.Value = reply is null ? SystemUI1 : GetStringTable(OfficialPvPRankingUI4);
        contentView.descText.Object.Active = teams.Length == 0;
        contentView.rankingList.Show(teams.Length, MostRows);
        if (teams.Length > 0)
            OnFilled();
    }
}

public class OnORankingContentView : FrameContentViewAbstract
{
    [field: Bound] public SmartScrollController rankingList { get; } = null!;
    [field: Bound] public Text descText { get; } = null!;
}
