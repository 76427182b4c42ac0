using SystemExtension.Collections.Generic.IList;

namespace GELM.Quest;

// Chosen rows of all lists, and the content of the next list that follows from them.
public sealed partial class QuestContentViewController
{
    static readonly QuestGroup emptyGroupPair = new(new(0, ""), []);
    static readonly QuestCategory emptyCategoryPair = new(new(0, ""), []);

    QuestGroup currentGroupPair => currentGroupedInfoList.TryByIndex(selectedGroupIndex, out var group) ? group : emptyGroupPair;
    QuestCategory currentCategoryPair => currentGroupPair.categories.TryByIndex(selectedCategoryIndex, out var category) ? category : emptyCategoryPair;
    List<QuestInfo> currentQuestInfoList => currentCategoryPair.quests;

    // Quest that is chosen next when the player is talking to an NPC. Quests of the same category as the previous one come first.
    QuestInfo? NextQuest => npcElement is null ? null
        : FindNext(Listed(category => category.key == lastCategory)) ?? FindNext(Listed(_ => true))
        ?? Listed(_ => true).Find(quest => quest.acceptStatus == AcceptStatus.Accept);

    /// <summary>The chosen quest; null if there is none.</summary>
    public QuestInfo? selectedQuestInfo => currentQuestInfoList.TryByIndex(selectedItemIndex, out var quest) ? quest : null;

    // If an NPC has no quests for the player, the window closes, both when it has just opened and after the last quest was taken on.
    bool HasNothingMore => onlyQuest is not null ? !questData.CheckQuestNoAccept(onlyQuest.questId) : npcElement is not null && targetQuestElement is null
        && (isFirstUpdate ? NextQuest is null : !currentGroupedInfoList.Exists(HasWork));

    static bool IsLedTo(QuestInfo quest) => quest.acceptStatus == AcceptStatus.NoAccept
        && GameSystem.inst.guideLineManager.processingGuideLine is { isQuestTarget: true } step && step.CheckConditionId(quest.element.questId);

    // Order of choice: quests that can be reported, then the one to which the guide has led, then any other that is offered.
    QuestInfo? FindNext(List<QuestInfo> quests) =>
        quests.Find(quest => META.IsNewsFor(npcElement, quest))
        ?? quests.Find(quest => IsLedTo(quest) && META.CheckCanAcceptCondition(quest, npcElement) == META.QuestCondition.None)
        ?? quests.Find(quest => quest is { acceptStatus: AcceptStatus.NoAccept, element.showNoAcceptList: true });

    List<QuestInfo> Listed(Func<QuestCategory, bool> isMeant) =>
        [.. currentGroupedInfoList.SelectMany(group => group.categories).Where(isMeant).SelectMany(category => category.quests)];

    void GoOn()
    {
        lastCategory = currentCategoryPair.key;
        selectedGroupIndex = -1;
        selectedCategoryIndex = -1;
        selectedItemIndex = -1;
        StartTask(UpdateContentInternal(isForce: false, mayEnd: true));
    }

    protected override int groupCount => currentGroupedInfoList.Count;

    protected override Selectable? chosenItemRow => contentView.itemListViewController.chosenButton;

    protected override void OnSelectGroup(int index)
    {
        base.OnSelectGroup(index);
        Guide();
    }

    void OnSelectRoom(int selectIndex)
    {
        if (selectIndex == selectedItemIndex)
            return;
        selectedItemIndex = selectIndex;
        UpdateRoomContent();
    }

    protected override void UpdateGroupContent()
    {
        selectedGroupIndex = Clamp(selectedGroupIndex, currentGroupedInfoList);
        contentView.groupListViewController.SetSelectImage(selectedGroupIndex);
        if (targetQuestElement is not null)
            contentView.groupListViewController.SetPosition(selectedGroupIndex);
        var isGuideLine = META.CheckGuideLineGroup(currentGroupPair.key);
        contentView.guideLineContentView.Object.Active = isGuideLine;
        if (isGuideLine)
        {
            contentView.questContentArea.Active = false;
            contentView.emptyText.Object.Active = false;
            contentView.guideLineContentView.UpdateContent();
            return;
        }
        var isRooms = META.CheckSpDefeatGroup(currentGroupPair.key);
        contentView.categoryListView.Object.Active = !isRooms;
        contentView.itemListView.Object.Active = !isRooms;
        contentView.roomListView.Object.Active = isRooms;
        ShowQuota(isRooms);
        if (!isRooms)
        {
            contentView.categoryListViewController.UpdateContent(currentGroupPair.key, currentGroupPair.categories);
            UpdateCategoryContent();
            return;
        }
        contentView.roomListViewController.UpdateContent(spDefeatGroupedInfoList);
        contentView.emptyText.Object.Active = false;
        contentView.categoryPayableReportButton.Object.Active = false;
        contentView.questContentArea.Active = true;
        UpdateRoomContent();
    }

    protected override void UpdateCategoryContent()
    {
        var group = currentGroupPair.key;
        var categories = currentGroupPair.categories;
        selectedCategoryIndex = Clamp(selectedCategoryIndex, categories);
        contentView.questContentArea.Active = categories.Count > 0;
        contentView.emptyText.Object.Active = categories.Count == 0;
        contentView.emptyText.Value = META.CheckAcceptGroup(group) ? StringTable.NoQuestTaken : StringTable.GetStringTable(StringTable.TableData.Common_Empty_Message);
        if (categories.Count == 0)
            return;
        contentView.categoryListViewController.SetSelectImage(selectedCategoryIndex);
        if (targetQuestElement is not null)
            contentView.categoryListViewController.SetPosition(selectedCategoryIndex);
        contentView.categoryPayableReportButton.Object.Active =
            META.CheckNonAcceptGroup(group) && currentQuestInfoList.Count > 1 && currentQuestInfoList.Exists(quest => quest.canForceClear);
        contentView.itemListViewController.UpdateContent(group, currentQuestInfoList, npcElement);
        UpdateItemContent();
    }

    protected override void UpdateItemContent()
    {
        selectedItemIndex = Clamp(selectedItemIndex, currentQuestInfoList);
        contentView.itemListViewController.SetSelectImage(selectedItemIndex);
        if (targetQuestElement is { } target)
            contentView.itemListViewController.SetPosition(target.questId);
        targetQuestElement = null;
        contentView.detailView.UpdateContent(npcElement, currentGroupPair.key, selectedQuestInfo);
        // Players who press the confirm key once too often after a conversation would otherwise stop following their quest.
        contentView.itemListViewController.LeadTo(contentView.detailView.firstButton, isConfirmed: !contentView.detailView.isOnlyFollowed);
    }

    void UpdateRoomContent()
    {
        selectedItemIndex = Clamp(selectedItemIndex, spDefeatGroupedInfoList);
        contentView.roomListViewController.SetSelectImage(selectedItemIndex);
        if (spDefeatGroupedInfoList.TryByIndex(selectedItemIndex, out var room))
            contentView.detailView.UpdateContent(npcElement, currentGroupPair.key, room.questInfo, room.roomDetailInfo);
        contentView.roomListViewController.LeadTo(contentView.detailView.firstButton);
    }

    // The progress towards rewards belongs to a whole group of quests, and is found by the group's first quest.
    void ShowQuota(bool isRooms)
    {
        var first = currentGroupPair.quests.FirstOrDefault();
        var quota = isRooms || first is null || META.CheckFavoriteGroup(currentGroupPair.key) ? null
            : questQuotaInfoList.Find(quota => quota.groupNo == first.element.questId && quota.progressInfoList.Count > 0);
        contentView.quotaView.Object.Active = quota is not null;
        if (quota is not null)
            contentView.quotaView.UpdateContent(quota);
    }
}
