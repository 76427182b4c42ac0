using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Quest;

/// <summary>Quests of the player's own character: the server's last list and all changes since.</summary>
public sealed partial class QuestData : Component
{
    const string QuestInfoListKey = "QuestInfoList";

    /// <summary>Quests that have changed since the last list was requested.</summary>
    readonly HashSet<int> _heardOf = [];

    bool isListed;
    DateTime listedAt;
    ChrStatResponsePacket? _charStatusResponse;

    public TaskBlockGroup taskBlockGroup { get; } = new();
    public QuestAcceptListResponse? acceptListResponse { get; private set; }
    public QuestClearListResponse? clearListResponse { get; private set; }

    // These events are raised with the quest's number.
    public GameEvent<int> onQuestProgress { get; } = new();
    public GameEvent<int> onQuestAccept { get; } = new();
    public GameEvent<int> onQuestAcceptReserve { get; } = new();
    public GameEvent<int> onQuestAbort { get; } = new();
    public GameEvent<int> onQuestReport { get; } = new();
    public GameEvent<int> onQuiestReportReserve { get; } = new();

    /// <summary>One record for each quest that exists now; empty before the first request.</summary>
    public List<QuestInfo> questInfoList { get; } = [];

    /// <summary>The quest for which a person has thanked the player in the present or last talk.</summary>
    public QuestElement? thankedFor { get; set; }

    /// <summary>Number of the character to whom the quests belong. Setting another one clears all quests.</summary>
    public int lastInitPlayerNo
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnChangePlayerNo();
        }
    }

    public static QuestData Create(SceneObject? owner) => (owner ?? new(nameof(QuestData))).Add<QuestData>();

    /// <summary>Whether the guide line currently asks for this quest.</summary>
    public static bool CheckCurrentGuideLineTarget(int questId) =>
        GameSystem.inst.guideLineManager.processingGuideLine is { isQuestTarget: true } step && step.CheckConditionId(questId);

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.questData.lastInitPlayerNo = 0);

    /// <summary>Cancels all running requests.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public QuestInfo? FindQuestInfo(int questId)
    {
        // Called in each frame, so a loop avoids the memory that a closure would allocate.
        foreach (var quest in questInfoList)
        {
            if (quest.element.questId == questId)
                return quest;
        }
        return null;
    }

    public List<QuestInfo> FindQuestInfo(Predicate<QuestInfo> match) => questInfoList.FindAll(match);

    public bool CheckQuestAcceptStatus(int questNo, AcceptStatus status) => FindQuestInfo(questNo)?.acceptStatus == status;
    public bool CheckQuestNoAccept(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.NoAccept);
    public bool CheckQuestAccept(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.Accept);
    public bool CheckQuestClear(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.Reported);

    /// <summary>
    /// Whether a quest is fulfilled but not reported. The client has no counts for quests in rooms, so there the server reports this.
    /// </summary>
    public bool CheckQuestConditionClear(int questId) => FindQuestInfo(questId) is { } quest && (quest.isWaitReport || quest.progressPercent >= 1);

    /// <summary>Progress of a quest from 0 to 1.</summary>
    public double GetQuestProgress(int questId) => FindQuestInfo(questId)?.progressPercent ?? 0;

    public TaskHandle UpdateQuestInfoListAsync(Action<List<QuestInfo>>? dest = null) => StartTask(QuestInfoList(dest, true));

    /// <summary>
    /// Requests the quests if they are not known yet or `isForce` is set. Callers that come meanwhile wait for the same list.
    /// </summary>
    public IEnumerator QuestInfoList(Action<List<QuestInfo>>? dest = null, bool isForce = false)
    {
        yield return new Until(() => !taskBlockGroup.CheckBlock(QuestInfoListKey));
        using (taskBlockGroup.Block(QuestInfoListKey))
        {
            lastInitPlayerNo = PlayerController.inst.playerNo;
            if (isForce || !isListed)
                yield return BuildQuestInfoList(isForce);
        }
        dest?.Invoke(questInfoList);
    }

    public IEnumerator QuestAcceptList(Action<QuestAcceptListResponse?>? dest = null)
    {
        yield return Morvik.ServerAPI.QuestAcceptList(reply => acceptListResponse = reply);
        dest?.Invoke(acceptListResponse);
    }

    public IEnumerator QuestClearList(Action<QuestClearListResponse?>? dest = null)
    {
        yield return Morvik.ServerAPI.QuestClearList(reply => clearListResponse = reply);
        dest?.Invoke(clearListResponse);
    }

    /// <summary>Requests the values of the player's own character, or returns those of the last request.</summary>
    public IEnumerator CharStatus(Action<ChrStatResponsePacket?>? dest = null, bool isForce = false)
    {
        if (isForce || _charStatusResponse is null)
            yield return Morvik.ServerAPI.CharacterStatus(reply =>
            {
                _charStatusResponse = reply;
                PlayerController.inst.playerStatus.UpdateStatus(reply);
            });
        dest?.Invoke(_charStatusResponse);
    }

    protected override void OnCreate()
    {
        foreach (var news in (GameEvent<int>[])[onQuestProgress, onQuestAccept, onQuestAbort, onQuestReport])
            news.Add(quest => _heardOf.Add(quest));
    }

    protected override void OnUpdate()
    {
        NotifyNowAndThen();
        // Daily quests start again each day. In every time zone that happens on the hour, so the list is requested again every hour.
        if (isListed && NetManager.inst is { isLogin: true } && SceneManager.serverTimeManager.EmulationTime is var now
            && (now.Date, now.Hour) != (listedAt.Date, listedAt.Hour))
        {
            listedAt = now;
            UpdateQuestInfoListAsync();
        }
    }

    void OnChangePlayerNo()
    {
        _trackingQuestId = null;
        _favoriteCategoryNos = null;
        questInfoList.Clear();
        isListed = false;
        _charStatusResponse = null;
        autoReportingQuestList.Clear();
        notifyReportReserveQuestList.Clear();
    }

    IEnumerator BuildQuestInfoList(bool isForce)
    {
        // The items are requested after all quests have been read, since only then is it known which ones matter.
        var now = SceneManager.serverTimeManager.EmulationTime;
        listedAt = now;
        _heardOf.Clear();
        yield return QuestAcceptList();
        // Accepted quests stay in the list until the player has been told that their time is over.
        var accepted = (acceptListResponse?.acceptInfos ?? []).Select(quest => quest.questId).ToHashSet();
        var quests = GlobalResources.instance.questData.FindAll(quest =>
            quest.questId > 0 && quest.isPermitLocale && (quest.isDuringPeriod(now) || accepted.Contains(quest.questId)));
        yield return QuestClearList();
        yield return InventoryInfoList(isForce: isForce);
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return META.Convert(quests, acceptListResponse, clearListResponse, inventoryInfoList, list =>
        {
            // The server reports each defeated monster only once. Quests that have changed while the list was on its way therefore keep
            // their present record.
            QuestInfo[] latest = [.. list.Select(quest => _heardOf.Contains(quest.element.questId) ? FindQuestInfo(quest.element.questId) ?? quest : quest)];
            questInfoList.Clear();
            questInfoList.AddRange(latest);
            isListed = true;
        });
        onUpdateTrackingQuest.Raise(trackingQuestInfo?.element.questId ?? 0);
        foreach (var quest in questInfoList)
        {
            quest.isFavorite = _favoriteCategoryNos?.Contains(quest.element.categoryNo) is true;
            AddNotifyReportReserveQuest(quest);
        }
    }
}
