/*
 * Gives the group column its title; the base class fills the rows.
 */
namespace GELM.Achievement;

public sealed class AchievementGroupListViewController : AchievementListViewControllerAbstract<AchievementGroup, AchievementGroupCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI41;
}
