/*
 * Shows the name, points, rank and number of members of a team in one row.
 */
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>A row with a team.</summary>
public sealed class TeamCell : Component
{
    [Bound] Text _teamNameText = null!, _bpText = null!, _qualifyRankText = null!, _memberCountText = null!;

    [field: Bound] public Toggle toggle { get; } = null!;

    public static TeamCell Create() => UIUtil.CreateUI<TeamCell>(Meta.LoadPrefabPath("TeamCell"));

    /// <summary>
    /// The place counts from 1. The members appear as a fraction, so 2 of at most 3 reads 2/3.
    /// </summary>
    public void Show(OfficialPvpTeamdata team, int place, int mostMembers)
    {
        // The name is escaped so that markup characters in it appear as plain text.
        _teamNameText.Value = Markup.Escape(team.team_name ?? "");
        _bpText.Value = $"{team.score:#,0} BP";
        _qualifyRankText.Value = $"{GetStringTable(OfficialPvPTeamUI7)}:{Morvik.DataUtil.RankText(place)}";
        _memberCountText.Value = $"{team.member_num}/{mostMembers}";
    }
}
