/*
 * Turns a tournament's data into the texts of one row in the list. Show fills the row, with
 * LimitsOf for the conditions and PhaseOf for the stage. The caller passes in the time, so that
 * all rows can be judged at the same moment.
 */
using GELM.Dungeon;
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>A row with a tournament, its dates, its conditions and its current stage.</summary>
public sealed class MainWindowCell : Component
{
    [Bound] Text _titleText = null!, _periodText = null!, _lvLimitText = null!, _statusText = null!;

    /// <summary>
    /// The attribute is applied to the backing field, as the property has no setter.
    /// </summary>
    [field: Bound] public Button button { get; } = null!;

    public void Show(OfficialPvElement row, DateTime now)
    {
        _titleText.Value = row.tournament_name;
        _periodText.Value = $"{Meta.Day(row.tournament_start_date)}～{Meta.Day(row.finalselection_end_date)}";
        _lvLimitText.Value = LimitsOf(row);
        _statusText.Value = $"<color={Meta.tournamentStatusColor}>{GetStringTable(PhaseOf(row, now))}</color>";
    }

    /// <summary>
    /// Joins the conditions for guild rank, level, combat power and player rank, one on each line.
    /// Empty texts are dropped, so a tournament with a single condition gives one line without
    /// blank ones around it, and one with none gives an empty string.
    /// </summary>
    internal static string LimitsOf(OfficialPvElement row)
    {
        string[] lines =
        [
            META.LimitText($"{GetStringTable(Common_GuildRankLabel)}:", row.limit_guildRank_lower, row.limit_guildRank_upper),
            META.LimitText("Lv:", row.limit_level_lower, row.limit_level_upper),
            META.LimitText($"{GetStringTable(Common_CombatPowerLabel)}:", row.limit_combatPower_lower, row.limit_combatPower_upper),
            META.LimitText($"{GetStringTable(PvRoomCreateUI45)}:", row.minPlayerRank, row.maxPlayerRank),
        ];
        return string.Join('\n', lines.Where(line => line.Length > 0));
    }

    // Stages overlap, so the latest one that has begun is shown.
    internal static TableData PhaseOf(OfficialPvElement row, DateTime now) =>
        row.AfterFinalselection(now) ? OfficialPvPUI7
        : row.InFinalselection(now) ? OfficialPvPUI6
        : row.InQualifying(now) ? OfficialPvPUI5
        : row.InEntryPeriod(now) ? OfficialPvPUI4
        : OfficialPvPUI3;
}
