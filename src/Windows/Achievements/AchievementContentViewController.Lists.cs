using GELM.Quest;
using SystemExtension.Collections.Generic.IList;

namespace GELM.Achievement;

// What is chosen on each level, and what the next one shows then.
public sealed partial class AchievementContentViewController
{
    static readonly AchievementGroup emptyGroupPair = new(new(0, ""), []);
    static readonly AchievementCategory emptyCategoryPair = new(new(0, ""), []);

    // -1 until something is chosen.
    int selectedGroupIndex = -1, selectedCategoryIndex = -1, selectedAchieveIndex = -1;
    int lastSelectAchieveNo;

    AchievementGroup currentGroupPair => currentGroupedInfoList.TryByIndex(selectedGroupIndex, out var group) ? group : emptyGroupPair;
    AchievementCategory currentCategoryPair => currentGroupPair.categories.TryByIndex(selectedCategoryIndex, out var category) ? category : emptyCategoryPair;
    List<AchievementInfo> currentAchieveInfoList => currentCategoryPair.achievements;
    bool isFavoriteGroup => currentGroupPair.key == META.favoriteGroupKey;

    /// <summary>The chosen achievement, if there is one.</summary>
    public AchievementInfo? selectedAchieveInfo => currentAchieveInfoList.TryByIndex(selectedAchieveIndex, out var info) ? info : null;

    void Choose(AchievementElement target)
    {
        selectedGroupIndex = currentGroupedInfoList.FindIndex(group => group.key == new GroupKey(target.achieveGroupNo, target.achieveGroupName));
        selectedCategoryIndex = currentGroupPair.categories.FindIndex(category => category.key == new GroupKey(target.categoryNo, target.categoryName));
        selectedAchieveIndex = currentAchieveInfoList.FindIndex(info => info.element == target);
    }

    public override void StepTab(int step) => OnSelectGroup(Math.Clamp(selectedGroupIndex + step, 0, Math.Max(0, currentGroupedInfoList.Count - 1)));

    void OnSelectGroup(int groupIndex)
    {
        if (groupIndex == selectedGroupIndex)
            return;
        selectedGroupIndex = groupIndex;
        selectedCategoryIndex = -1;
        selectedAchieveIndex = -1;
        UpdateGroupContent();
    }

    void OnSelectCategory(int selectIndex)
    {
        if (selectIndex == selectedCategoryIndex)
            return;
        selectedCategoryIndex = selectIndex;
        selectedAchieveIndex = -1;
        UpdateCategoryContent();
    }

    void OnSelectItem(int selectIndex)
    {
        if (selectIndex == selectedAchieveIndex)
            return;
        selectedAchieveIndex = selectIndex;
        UpdateItemContent();
    }

    void UpdateGroupContent()
    {
        selectedGroupIndex = Clamp(selectedGroupIndex, currentGroupedInfoList);
        contentView.achieveGroupListViewController.SetSelectImage(selectedGroupIndex);
        if (targetAchieveElement is not null)
            contentView.achieveGroupListViewController.SetPosition(selectedGroupIndex);
        contentView.achieveCategoryListViewController.UpdateContent(currentGroupPair.key, currentGroupPair.categories);
        var quota = isFavoriteGroup ? null : achieveQuotaInfoList.Find(quota => quota.groupNo == currentGroupPair.key.id && quota.progressInfoList.Count > 0);
        contentView.achievementQuotaView.Object.Active = quota is not null;
        if (quota is not null)
            contentView.achievementQuotaView.UpdateContent(quota);
        UpdateCategoryContent();
    }

    void UpdateCategoryContent()
    {
        var categories = currentGroupPair.categories;
        selectedCategoryIndex = Clamp(selectedCategoryIndex, categories);
        contentView.contentArea.Active = categories.Count > 0;
        contentView.achieveEmptyText.Object.Active = categories.Count == 0;
        UpdateAllReceiptButton();
        if (categories.Count == 0)
            return;
        contentView.achieveCategoryListViewController.SetSelectImage(selectedCategoryIndex);
        if (targetAchieveElement is not null)
            contentView.achieveCategoryListViewController.SetPosition(selectedCategoryIndex);
        contentView.categoryForceClearButton.Object.Active = currentAchieveInfoList.Exists(info => info.canForceClear);
        contentView.achieveItemListViewController.UpdateContent(currentAchieveInfoList);
        UpdateItemContent();
    }

    void UpdateItemContent()
    {
        selectedAchieveIndex = Clamp(selectedAchieveIndex, currentAchieveInfoList);
        LeaveLast();
        contentView.achieveItemListViewController.SetSelectImage(selectedAchieveIndex);
        if (targetAchieveElement is not null)
            contentView.achieveItemListViewController.SetPosition(selectedAchieveIndex);
        targetAchieveElement = null;
        contentView.achievementDetailView.UpdateContent(selectedAchieveInfo);
        contentView.achieveItemListViewController.LeadTo(contentView.achievementDetailView.actionButton);
    }

    // What the player has looked at is no longer new once it looks at something else.
    void LeaveLast()
    {
        var last = lastSelectAchieveNo;
        var now = selectedAchieveInfo?.element.achive_no ?? 0;
        lastSelectAchieveNo = now;
        if (last != now)
            achieveData.RemoveNewAchieve(last);
    }

    // A list that has become shorter keeps something chosen.
    static int Clamp<T>(int index, List<T> list) => Math.Clamp(index, 0, Math.Max(0, list.Count - 1));
}
