/*
 * Passes the rows to the quest list and fills each cell with its row.
 */
using GELM.Quest;

namespace GELM.Achievement;

/// <summary>Fills a column of the achievement window.</summary>
public abstract class AchievementListViewControllerAbstract<TRow, TCell> : QuestListViewControllerAbstract<TRow, TCell>
    where TRow : class
    where TCell : AchievementCellViewControllerAbstract<TRow>, new()
{
    public void UpdateContent(List<TRow> rows) => SetRows(rows);

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(TCell cell, TRow row, int index)
    {
        // Assigned rather than added, so a cell that is filled again selects its new index and not
        // the old one too.
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(row);
    }
}
