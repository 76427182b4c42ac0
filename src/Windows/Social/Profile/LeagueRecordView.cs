using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>A player's rank and results in the league.</summary>
public sealed class LeagueRecordView : Component
{
    [Bound] Text _leagueTypeLabel = null!, _leagueRankingText = null!;
    [Bound] Image _leagueRankImage = null!;
    [Bound] LeagueRecordTextView _row = null!;

    protected override void OnCreate() => _leagueRankImage.Enabled = false;

    public void UpdateContent(LeagueStatusGetResponse status, LeagueResultGetResponse thisWeekResult, LeagueLastStatusGetResponse lastWeekResult)
    {
        _leagueTypeLabel.Value = GetStringTable(LeagueNPCMenuUI2);
        _leagueRankingText.Value = GetStringTable(LeagueMenuUI29)
            + GetStringTable(LeagueMenuUI53, status.total_ranking_rank < 1 ? " - " : $"{status.total_ranking_rank}");
        LeagueUtil.SetRankSprite(_leagueRankImage, status.rank);
        _leagueRankImage.Enabled = true;
        _row.Object.Parent!.ClearCopies();
        Add(LeagueMenuUI36, thisWeekResult.rankMatchTotalWin, thisWeekResult.rankMatchTotalLose, thisWeekResult.rankMatchTotalDraw);
        Add(LeagueMenuUI54, lastWeekResult.rankMatchSeasonWin, lastWeekResult.rankMatchSeasonLose, lastWeekResult.rankMatchSeasonDraw);
        Add(LeagueMenuUI39, thisWeekResult.rankMatchSeasonWin, thisWeekResult.rankMatchSeasonLose, thisWeekResult.rankMatchSeasonDraw);

        void Add(TableData title, int win, int lose, int draw) => _row.AddCopy().UpdateContent(GetStringTable(title), win, lose, draw);
    }
}

public sealed class LeagueRecordTextView : Component
{
    [Bound] Text _titleLabel = null!, _winText = null!, _loseText = null!, _drawText = null!, _rateLabel = null!, _rateText = null!;

    public void UpdateContent(string title, int win, int lose, int draw)
    {
        _titleLabel.Value = title;
        _winText.Value = GetStringTable(ProfileUI15, win.DigitText());
        _loseText.Value = GetStringTable(ProfileUI16, lose.DigitText());
        _drawText.Value = GetStringTable(ProfileUI17, draw.DigitText());
        _rateLabel.Value = GetStringTable(ProfileUI18);
        var games = win + lose + draw;
        _rateText.Value = (games == 0 ? 0 : Math.Max(0, (float)win / games)).ToString("P0", CommonUtilBase.GetDateCultureInfo());
    }
}
