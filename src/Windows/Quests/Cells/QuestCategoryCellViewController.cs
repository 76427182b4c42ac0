/*
 * Fills the row of a quest category and passes on clicks on the row and on its favourite button.
 * The version of UpdateContent with parameters stores the group and the category and then draws;
 * the one without draws again from the stored values, so they must be set first.
 */
using SystemExtension.String;

namespace GELM.Quest;

public sealed class QuestCategoryCellViewController : QuestCellViewControllerAbstract
{
    public GroupKey groupKey { get; set; }
    public QuestCategory categoryPair { get; set; } = null!;
    public Action<QuestCategory>? onSelectCell { get; set; }
    public Action<QuestCategory>? onSelectFavorite { get; set; }

    public void UpdateContent(GroupKey groupKey, QuestCategory categoryPair)
    {
        this.groupKey = groupKey;
        this.categoryPair = categoryPair;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        // In the favourites group, the group name of the first quest stands in small letters above
        // the category name. Other groups, and categories without quests, get no such line.
        var groupName = META.CheckFavoriteGroup(groupKey) && categoryPair.quests is [var first, ..] ? first.element.groupName : "";
        contentView.titleText.Value = groupName.Length > 0 ? $"{Small($"{groupName.ToFlatText(nonBreak: true)}\n")}{categoryPair.key.name}" : categoryPair.key.name ?? "";
        ShowMarks(categoryPair.quests, groupKey, showsForceClear: true);
        // Categories without an ID cannot be marked as favourites, because the mark would apply to all of them.
        Show(contentView.favoriteButton, GlobalResources.instance.constData.enableAchieveFavorite && categoryPair.key.id > 0);
        // One favourite quest is enough to light the mark.
        Show(contentView.favoriteSelectGraphic, categoryPair.quests.Exists(quest => quest.isFavorite));
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(categoryPair);

    public void OnSelectFavorite() => onSelectFavorite?.Invoke(categoryPair);

    protected override void OnCreate()
    {
        base.OnCreate();
        contentView.favoriteButton?.OnClick.Add(OnSelectFavorite);
    }
}
