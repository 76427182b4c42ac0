using System.Collections;
using static StringTable.TableData;

namespace GELM.Quest;

/// <summary>Shows the quests that an NPC offers, and those that the player has taken on.</summary>
public sealed partial class QuestContentViewController : GroupedContentViewController
{
    const string ViewPath = "GELM/Quest/QuestContentView";

    static readonly QuestElement.TotallyType[] CountedTypes = [QuestElement.TotallyType.Event, QuestElement.TotallyType.Daily, QuestElement.TotallyType.Standard];

    QuestContentView? _contentView;
    NPCElement? npcElement;

    // Quests, rewards and rooms as they were last fetched.
    List<QuestInfo> showQuestInfoList = [];
    List<QuestQuotaInfo> questQuotaInfoList = [];
    List<QuestRoomInfo> spDefeatGroupedInfoList = [];
    List<QuestGroup> currentGroupedInfoList = [];

    // Quest that is chosen when the data have been fetched.
    QuestElement? targetQuestElement;

    // Quest that an achievement or a skill requires, if the window was opened for it. It is the only quest that the server accepts without
    // the player standing in front of the NPC.
    QuestElement? onlyQuest;
    GroupKey? lastCategory;
    bool isFirstUpdate = true;

    public QuestContentView contentView => _contentView ??= Get<QuestContentView>()!;

    static QuestData questData => GameSystem.inst.questData;

    /// <summary>Creates the page for an NPC who gives quests, or for the main menu.</summary>
    /// <param name="npcElement">The NPC; null for the main menu.</param>
    /// <param name="targetQuestId">Quest that is chosen at first, or 0. With an NPC, it is the only one.</param>
    public static QuestContentViewController Create(NPCElement? npcElement, int targetQuestId = 0)
    {
        var tables = GlobalResources.instance;
        var page = UIUtil.CreateUI<QuestContentView>(ViewPath).Object.Add<QuestContentViewController>();
        page.npcElement = npcElement ?? tables.npcData.Find(tables.constData.menuQuestNpcNo);
        page.targetQuestElement = tables.questData.Find(targetQuestId);
        page.onlyQuest = npcElement is null ? null : page.targetQuestElement;
        return page;
    }

    /// <param name="isForce">Whether to fetch data again that were already fetched.</param>
    public TaskHandle UpdateContent(bool isForce) => StartTask(UpdateContentInternal(isForce, mayEnd: isFirstUpdate));

    /// <summary>Shows the given quests without asking the server.</summary>
    public void SetContent(IEnumerable<QuestInfo> quests)
    {
        SortIn(quests);
        ShowAll();
    }

    protected override void OnCreate()
    {
        var view = contentView;
        view.noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
        view.categoryPayableReportButtonText.Value = StringTable.GetStringTable(IntegrateQuestButtonText5);
        view.categoryPayableReportButton.OnClick.Add(OnSelectCategoryPayableReport);
        view.groupListViewController.onSelectCell.Add(EnterGroup);
        view.categoryListViewController.onSelectCell.Add(OnSelectCategory);
        view.categoryListViewController.onSelectFavorite.Add(OnSelectFavorite);
        view.itemListViewController.onSelectCell.Add(OnSelectItem);
        view.roomListViewController.onSelectCell.Add(OnSelectRoom);
        view.quotaView.onSelectRewardDetailEvent.Add(OnSelectQuotaNode);
        var detail = view.detailView;
        detail.onSelectAcceptQuestEvent.Add(OnSelectAcceptQuest);
        detail.onSelectAbortQuestEvent.Add(OnSelectAbortQuest);
        detail.onSelectReportQuestEvent.Add(OnSelectReportQuest);
        detail.onSelectPayableReportQuestEvent.Add(OnSelectPayableReportQuest);
        detail.onSelectRoomJoinEvent.Add(OnSelectRoomJoin);
        detail.onSelectRewardDetailEvent.Add(OnSelectRewardDetail);
        detail.onSelectOtherQuestDetail.Add(OnSelectOtherQuestDetail);
        detail.onSelectAchieveDetail.Add(ShowDeed);
        view.guideLineContentView.guideLineDetailView.onSelectTargetAchieve.Add(ShowDeed);
        Follow(questData.onQuestProgress, OnQuestProgress);
        Follow(questData.onQuestReport, OnQuestProgress);
    }

    // The progress of a quest can change while the window is open, because auto-play continues behind it.
    void OnQuestProgress(int questId)
    {
        if (isFirstUpdate)
            return;
        contentView.itemListViewController.UpdateContent();
        if (selectedQuestInfo?.element.questId == questId)
            contentView.detailView.UpdateContent();
    }

    void ShowDeed(int no) => Achievement.AchievementWindows.CreateMainWindow(no, frameWindowController.frameWindowNavigation);

    IEnumerator UpdateContentInternal(bool isForce, bool mayEnd)
    {
        var window = frameWindowController.frameWindow;
        if (isFirstUpdate)
            UIUtil.Visible(window, false);
        yield return CommonUtilBase.WhileConnecting(Load(isForce), isFirstUpdate ? 0 : 0.5f);
        if (isFirstUpdate && npcElement is not null && onlyQuest is null)
        {
            var isDone = false;
            // During auto-play the window closes as soon as the guide's work with this NPC is done.
            yield return AutoAbortQuest(() => isDone = PlayerController.isAutoGuideing);
            yield return QuickAcceptReport(isAny => isDone |= isAny);
            if (isDone)
            {
                frameWindowController.Close();
                yield break;
            }
        }
        if (mayEnd && HasNothingMore)
        {
            // Waits until no coroutine is running, because the window cannot close before that.
            yield return new Until(() => !taskBlockGroup.CheckBlock());
            frameWindowController.Close();
            yield break;
        }
        ShowAll();
        if (mayEnd)
            CanvasManager.instance.LeadTo(contentView.detailView.questButton ?? chosenItemRow);
        UIUtil.Visible(window, true);
        isFirstUpdate = false;
    }

    IEnumerator Load(bool isForce)
    {
        List<QuestInfo> quests = [];
        List<PvpRoomInfo> rooms = [];
        yield return questData.QuestInfoList(list => quests = list, isForce);
        yield return questData.SpDefeatRoomInfoList(list => rooms = list, isForce);
        yield return questData.QuestQuotaInfoList(list => questQuotaInfoList = list, isForce);
        var details = new List<PvpRoomDetailInfo>();
        foreach (var room in rooms)
        {
            yield return questData.RoomDetailInfo(detail =>
            {
                if (detail.room_uid == room.room_uid)
                    details.Add(detail);
            }, room.room_uid, isForce);
        }
        SortIn(quests);
        spDefeatGroupedInfoList = META.Convert(details, showQuestInfoList, npcElement);
        if (spDefeatGroupedInfoList.Count > 0)
            currentGroupedInfoList.Add(new(META.spDefeatGroupKey, []));
    }

    void SortIn(IEnumerable<QuestInfo> quests)
    {
        (currentGroupedInfoList, showQuestInfoList) = META.Convert(npcElement, quests.Where(quest => onlyQuest is null || quest.element.questId == onlyQuest.questId));
        if (onlyQuest is not null)
            currentGroupedInfoList.RemoveAll(group => group.categories.Count == 0);
    }

    void ShowAll()
    {
        var isEmpty = currentGroupedInfoList.Count == 0;
        contentView.noContentText.Object.Active = isEmpty;
        contentView.upperArea.Active = !isEmpty;
        if (isEmpty)
            return;
        if (selectedGroupIndex < 0)
            targetQuestElement ??= NextQuest?.element;
        if (targetQuestElement is { } target && showQuestInfoList.Exists(quest => quest.element.questId == target.questId))
            (selectedGroupIndex, selectedCategoryIndex, selectedItemIndex) = META.SearchTargetQuestIndex(currentGroupedInfoList, target);
        else if (selectedGroupIndex < 0)
            selectedGroupIndex = FirstGroup();
        contentView.groupListViewController.UpdateContent(currentGroupedInfoList);
        UpdateGroupContent();
        var rates = META.QuestTotallyData(onlyQuest is null ? showQuestInfoList : []);
        RateLines.Show(contentView.totallyRateText, CountedTypes.Select(type => META.QuestTotallyDataToDesc(rates, type)));
        Guide();
    }

    // If the player has taken on no quests, the group with the guide line (recommended goals) is shown first, because it tells what to do
    // next.
    int FirstGroup()
    {
        var first = currentGroupedInfoList.FindIndex(group => !META.CheckFavoriteGroup(group.key));
        var way = currentGroupedInfoList.FindIndex(group => META.CheckGuideLineGroup(group.key));
        return way >= 0 && first >= 0 && currentGroupedInfoList[first].categories.Count == 0 ? way : first;
    }
}
