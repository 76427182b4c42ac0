namespace GELM.Achievement;

public sealed class AchievementItemListViewController : AchievementListViewControllerAbstract<AchievementInfo, AchievementItemCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI43;
}
