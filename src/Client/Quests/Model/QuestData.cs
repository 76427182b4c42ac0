using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Quest;

/// <summary>Quests of the player's own character: the latest list from the server, and all changes since then.</summary>
public sealed partial class QuestData : Component
{
    const string QuestInfoListKey = "QuestInfoList";

    /// <summary>IDs of quests that have changed after the latest list was requested.</summary>
    readonly HashSet<int> _heardOf = [];

    bool isListed;
    DateTime listedAt;
    ChrStatResponsePacket? _charStatusResponse;

    public TaskBlockGroup taskBlockGroup { get; } = new();
    public QuestAcceptListResponse? acceptListResponse { get; private set; }
    public QuestClearListResponse? clearListResponse { get; private set; }

    // Events that pass the ID of a quest to their listeners.
    public GameEvent<int> onQuestProgress { get; } = new();
    public GameEvent<int> onQuestAccept { get; } = new();
    public GameEvent<int> onQuestAcceptReserve { get; } = new();
    public GameEvent<int> onQuestAbort { get; } = new();
    public GameEvent<int> onQuestReport { get; } = new();
    public GameEvent<int> onQuiestReportReserve { get; } = new();

    /// <summary>One record for each available quest; empty until the list is loaded.</summary>
    public List<QuestInfo> questInfoList { get; } = [];

    /// <summary>
    /// Quest for which the NPC has already thanked the player in the current or latest conversation. The quest window does not repeat this
    /// text.
    /// </summary>
    public QuestElement? thankedFor { get; set; }

    /// <summary>ID of the character that the quests belong to. Setting another ID clears all quests.</summary>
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

    /// <summary>Whether the guide line (the game's directions for players) currently asks for this quest.</summary>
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
        // Called in every frame. A loop avoids the memory that a lambda expression would allocate.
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
    /// Whether a quest is fulfilled but not reported. For quests that take place in rooms, the client cannot count the progress, so the
    /// server reports this.
    /// </summary>
    public bool CheckQuestConditionClear(int questId) => FindQuestInfo(questId) is { } quest && (quest.isWaitReport || quest.progressPercent >= 1);

    /// <summary>Progress of a quest from 0 to 1.</summary>
    public double GetQuestProgress(int questId) => FindQuestInfo(questId)?.progressPercent ?? 0;

    public TaskHandle UpdateQuestInfoListAsync(Action<List<QuestInfo>>? dest = null) => StartTask(QuestInfoList(dest, true));

    /// <summary>
    /// Requests the quests, unless they are known and `isForce` is false. Calls during a running request wait for its result.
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

    /// <summary>Requests the stats of the player's own character, unless they are known and `isForce` is false.</summary>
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
        // Daily quests restart every day. In every time zone this happens on a full hour, so reload the list every hour.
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
        questQuotaInfoList = null;
        questInfoList.Clear();
        isListed = false;
        _charStatusResponse = null;
        autoReportingQuestList.Clear();
        notifyReportReserveQuestList.Clear();
    }

    IEnumerator BuildQuestInfoList(bool isForce)
    {
        // Request the items only after all quests were read, because only then is it known which items matter.
        var now = SceneManager.serverTimeManager.EmulationTime;
        listedAt = now;
        _heardOf.Clear();
        yield return QuestAcceptList();
        // Keep accepted quests in the list until the player was told that their time is up.
        var accepted = (acceptListResponse?.acceptInfos ?? []).Select(quest => quest.questId).ToHashSet();
        var quests = GlobalResources.instance.questData.FindAll(quest =>
            quest.questId > 0 && quest.isPermitLocale && (quest.isDuringPeriod(now) || accepted.Contains(quest.questId)));
        yield return QuestClearList();
        yield return InventoryInfoList(isForce: isForce);
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return META.Convert(quests, acceptListResponse, clearListResponse, inventoryInfoList, list =>
        {
            // The server reports each defeated monster only once. If a quest changed while the list was being loaded, keep its current
            // record instead of the one from the list.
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
