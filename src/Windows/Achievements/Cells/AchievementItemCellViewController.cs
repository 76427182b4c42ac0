/*
 * Fills the row of a single achievement, with its progress after the name.
 */
namespace GELM.Achievement;

public sealed class AchievementItemCellViewController : AchievementCellViewControllerAbstract<AchievementInfo>
{
    public override void UpdateContent()
    {
        contentView.titleText.Value = $"{row.element.name}{row.progressPercentText}";
        ShowMarks([row]);
        // Completed achievements count as open even when inactive.
        contentView.isOpen = row.isClear || row is { isActive: true, isValidClearOrder: true };
    }
}
