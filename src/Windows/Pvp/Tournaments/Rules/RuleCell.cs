/*
 * Shows the title and description of a stage, with or without a line for its period. The two
 * overloads of UpdateContent differ in whether that line is visible.
 */
using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>Dates and description of a stage of the tournament.</summary>
public sealed class RuleCell : Component
{
    [Bound] Text _titleText = null!, _periodText = null!, _descText = null!;

    public void UpdateContent(string title, DateTime periodStart, DateTime periodEnd, string desc)
    {
        // Has to come first, because the shorter overload hides the period that the next lines
        // show again.
        UpdateContent(title, desc);
        _periodText.Object.Active = true;
        _periodText.Value = $"{GetStringTable(OfficialTournamentRuleUI5)}:{Meta.Day(periodStart)}～{Meta.Day(periodEnd)}";
    }

    public void UpdateContent(string title, string desc)
    {
        _titleText.Value = title;
        _periodText.Object.Active = false;
        _descText.Value = desc;
    }
}
