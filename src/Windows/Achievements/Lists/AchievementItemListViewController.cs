/*
 * Fills the column of single achievements like the base class does, after preparing each cell's
 * button.
 */
namespace GELM.Achievement;

public sealed class AchievementItemListViewController : AchievementListViewControllerAbstract<AchievementInfo, AchievementItemCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI43;

    protected override void Fill(AchievementItemCellViewController cell, AchievementInfo row, int index)
    {
        // A cell that is filled again keeps its component and gets no second one.
        cell.contentView.cellButton.GetOrAddComponent<PressedByFocus>();
        base.Fill(cell, row, index);
    }
}
