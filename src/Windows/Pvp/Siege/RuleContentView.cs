using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>The page with the date and the rules of the next siege.</summary>
public sealed class RuleContentView : FrameContentViewAbstract
{
    [Bound] Text _periodText = null!, _ruleText = null!;

    /// <param name="siege">The next siege; null if none is planned.</param>
    public static RuleContentView Create(SiegeTimeTableElement? siege)
    {
        var page = UIUtil.CreateUI<RuleContentView>("GELM/Siege/RuleContentView");
        page.Show(siege);
        return page;
    }

    public void Show(SiegeTimeTableElement? siege)
    {
        _periodText.Value = Compose(() => siege is null ? SiegeNoMore
            : $"{GetStringTable(SiegeMenuUI6)}\n{Morvik.DateUtil.DayText(siege.game_period)} {siege.game_start_time:hh\\:mm}～{siege.game_end_time:hh\\:mm}");
        _ruleText.Value = GetStringTable(SiegeMenuUI17);
    }
}
