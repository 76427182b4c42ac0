/*
 * Fills the row of a quest group from groupPair, which must be set before the parameterless
 * UpdateContent runs.
 */
namespace GELM.Quest;

public sealed class QuestGroupCellViewController : QuestCellViewControllerAbstract
{
    public QuestGroup groupPair { get; set; } = null!;
    public Action<QuestGroup>? onSelectCell { get; set; }

    public void UpdateContent(QuestGroup groupPair)
    {
        this.groupPair = groupPair;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var key = groupPair.key;
        // The favourites row also shows how full it is: three categories with a limit of ten give
        // "(3/10)" after the name.
        contentView.titleText.Value = META.CheckFavoriteGroup(key)
            ? $"{key.name}{Small($"({groupPair.categories.Count}/{GlobalResources.instance.constData.achieveFavoriteMax})")}"
            : key.name ?? "";
        ShowMarks([.. groupPair.quests], key, !META.CheckAcceptGroup(key) && !META.CheckNonAcceptGroup(key));
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(groupPair);
}
