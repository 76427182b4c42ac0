/*
 * Keeps the selection as three indexes, for group, category and achievement, each of which is only
 * meaningful within the list chosen by the one before. The update methods form a chain from groups
 * to categories to achievements to details, so a change in one column refreshes the columns after
 * it. Each step clamps its index before reading through it. A pending targetAchieveElement makes
 * the columns scroll and is cleared at the end of the chain.
 */
using GELM.Quest;
using SystemExtension.Collections.Generic.IList;

namespace GELM.Achievement;

// Choices in the columns for groups, categories and achievements. Each choice fills the next column.
public sealed partial class AchievementContentViewController
{
    static readonly AchievementGroup emptyGroupPair = new(new(0, ""), []);
    static readonly AchievementCategory emptyCategoryPair = new(new(0, ""), []);

    /// <summary>
    /// Number of the achievement last shown in the details, or 0 for none. OnDestroy uses it as
    /// well.
    /// </summary>
    int lastSelectAchieveNo;

    AchievementGroup currentGroupPair => currentGroupedInfoList.TryByIndex(selectedGroupIndex, out var group) ? group : emptyGroupPair;
    AchievementCategory currentCategoryPair => currentGroupPair.categories.TryByIndex(selectedCategoryIndex, out var category) ? category : emptyCategoryPair;
    List<AchievementInfo> currentAchieveInfoList => currentCategoryPair.achievements;
    bool isFavoriteGroup => currentGroupPair.key == META.favoriteGroupKey;

    /// <summary>The chosen achievement, if any.</summary>
    public AchievementInfo? selectedAchieveInfo => currentAchieveInfoList.TryByIndex(selectedItemIndex, out var info) ? info : null;

    // Achievements that the player has marked with a star are listed twice: among the favourites and in their own group.
    void Choose(AchievementElement target, bool isAmongFavorites)
    {
        // The order matters: each search reads the list selected by the index set just before it.
        // A search without a match gives -1, which the update methods later pass through Clamp.
        var groupKey = isAmongFavorites ? META.favoriteGroupKey : new(target.achieveGroupNo, target.achieveGroupName);
        selectedGroupIndex = currentGroupedInfoList.FindIndex(group => group.key == groupKey);
        selectedCategoryIndex = currentGroupPair.categories.FindIndex(category => category.key == new GroupKey(target.categoryNo, target.categoryName));
        selectedItemIndex = currentAchieveInfoList.FindIndex(info => info.element == target);
    }

    protected override int groupCount => currentGroupedInfoList.Count;

    protected override Selectable? chosenItemRow => contentView.achieveItemListViewController.chosenButton;

    protected override void UpdateGroupContent()
    {
        selectedGroupIndex = Clamp(selectedGroupIndex, currentGroupedInfoList);
        contentView.achieveGroupListViewController.SetSelectImage(selectedGroupIndex);
        if (targetAchieveElement is not null)
            contentView.achieveGroupListViewController.SetPosition(selectedGroupIndex);
        contentView.achieveCategoryListViewController.UpdateContent(currentGroupPair.key, currentGroupPair.categories);
        // Favourites have no quota. Other groups show one only if it has progress entries;
        // otherwise the quota view is hidden.
        var quota = isFavoriteGroup ? null : achieveQuotaInfoList.Find(quota => quota.groupNo == currentGroupPair.key.id && quota.progressInfoList.Count > 0);
        contentView.achievementQuotaView.Object.Active = quota is not null;
        if (quota is not null)
            contentView.achievementQuotaView.UpdateContent(quota);
        UpdateCategoryContent();
    }

    protected override void UpdateCategoryContent()
    {
        var categories = currentGroupPair.categories;
        selectedCategoryIndex = Clamp(selectedCategoryIndex, categories);
        contentView.contentArea.Active = categories.Count > 0;
        contentView.achieveEmptyText.Object.Active = categories.Count == 0;
        // Comes before the early return, so that the button is also updated when the group is
        // empty.
        UpdateAllReceiptButton();
        if (categories.Count == 0)
            return;
        contentView.achieveCategoryListViewController.SetSelectImage(selectedCategoryIndex);
        if (targetAchieveElement is not null)
            contentView.achieveCategoryListViewController.SetPosition(selectedCategoryIndex);
        // Uses the same condition as OnSelectCategoryForceClear, so the button shows only when
        // there is something to complete.
        contentView.categoryForceClearButton.Object.Active = currentAchieveInfoList.Exists(info => info.canForceClearWithOrder);
        contentView.achieveItemListViewController.UpdateContent(currentAchieveInfoList);
        UpdateItemContent();
    }

    protected override void UpdateItemContent()
    {
        selectedItemIndex = Clamp(selectedItemIndex, currentAchieveInfoList);
        // Needs the clamped index, because it compares the achievement now selected with the last
        // one.
        LeaveLast();
        contentView.achieveItemListViewController.SetSelectImage(selectedItemIndex);
        if (targetAchieveElement is not null)
            contentView.achieveItemListViewController.SetPosition(selectedItemIndex);
        // Cleared only after the last column has scrolled. Later choices by the player then leave
        // the scroll positions alone.
        targetAchieveElement = null;
        contentView.achievementDetailView.UpdateContent(selectedAchieveInfo);
        contentView.achieveItemListViewController.LeadTo(contentView.achievementDetailView.actionButton);
    }

    // An achievement loses its "new" mark when the player moves on to another one.
    void LeaveLast()
    {
        // Going from number 12 to 15 removes the mark of 12, while a refresh that stays on 15
        // removes nothing. The field is already updated when RemoveNewAchieve runs.
        var last = lastSelectAchieveNo;
        var now = selectedAchieveInfo?.element.achive_no ?? 0;
        lastSelectAchieveNo = now;
        if (last != now)
            achieveData.RemoveNewAchieve(last);
    }
}
