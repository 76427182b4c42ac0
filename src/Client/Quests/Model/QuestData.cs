using System.Collections;
using System.Runtime.CompilerServices;

namespace GELM.Quest;

/// <summary>The quests of the own character: what the server last told, and what has changed since.</summary>
public sealed partial class QuestData : Component
{
    const string QuestInfoListKey = "QuestInfoList";

    /// <summary>Quests of which something was heard since the last list was asked for.</summary>
    readonly HashSet<int> _heardOf = [];

    bool isListed;
    DateTime listedAt;
    ChrStatResponsePacket? _charStatusResponse;

    public TaskBlockGroup taskBlockGroup { get; } = new();
    public QuestAcceptListResponse? acceptListResponse { get; private set; }
    public QuestClearListResponse? clearListResponse { get; private set; }

    // Raised with the quest's number.
    public GameEvent<int> onQuestProgress { get; } = new();
    public GameEvent<int> onQuestAccept { get; } = new();
    public GameEvent<int> onQuestAcceptReserve { get; } = new();
    public GameEvent<int> onQuestAbort { get; } = new();
    public GameEvent<int> onQuestReport { get; } = new();
    public GameEvent<int> onQuiestReportReserve { get; } = new();

    /// <summary>One record for each quest that there is now; none before the first fetch.</summary>
    public List<QuestInfo> questInfoList { get; } = [];

    /// <summary>For which quest somebody has thanked in the talk that runs, or ran last.</summary>
    public QuestElement? thankedFor { get; set; }

    /// <summary>Whose quests these are. To set another number forgets them all.</summary>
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

    /// <summary>Whether the player's guide line asks for a quest now.</summary>
    public static bool CheckCurrentGuideLineTarget(int questId) =>
        GameSystem.inst.guideLineManager.processingGuideLine is { isQuestTarget: true } step && step.CheckConditionId(questId);

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.questData.lastInitPlayerNo = 0);

    /// <summary>Stops what is being fetched.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public QuestInfo? FindQuestInfo(int questId)
    {
        // Asked in each frame, where a closure would cost memory.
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

    /// <summary>Whether all is done but to tell of it. Quests in rooms have no counts: there the server says so.</summary>
    public bool CheckQuestConditionClear(int questId) => FindQuestInfo(questId) is { } quest && (quest.isWaitReport || quest.progressPercent >= 1);

    /// <summary>How far a quest is, from 0 to 1.</summary>
    public double GetQuestProgress(int questId) => FindQuestInfo(questId)?.progressPercent ?? 0;

    public TaskHandle UpdateQuestInfoListAsync(Action<List<QuestInfo>>? dest = null) => StartTask(QuestInfoList(dest, true));

    /// <summary>Fetches the quests if they are not known, or once more. Further callers wait for the same list.</summary>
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

    /// <summary>What the own character can do, as the server last told here.</summary>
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
        // Some quests begin anew each day. Wherever that day ends, it ends with an hour.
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
        // Which items matter is only known when all quests are read.
        var now = SceneManager.serverTimeManager.EmulationTime;
        listedAt = now;
        _heardOf.Clear();
        yield return QuestAcceptList();
        // What was taken on stays, until the player has heard that its time is over.
        var accepted = (acceptListResponse?.acceptInfos ?? []).Select(quest => quest.questId).ToHashSet();
        var quests = GlobalResources.instance.questData.FindAll(quest =>
            quest.questId > 0 && quest.isPermitLocale && (quest.isDuringPeriod(now) || accepted.Contains(quest.questId)));
        yield return QuestClearList();
        yield return InventoryInfoList(isForce: isForce);
        yield return FavoriteCategoryNos(isForce: isForce);
        yield return META.Convert(quests, acceptListResponse, clearListResponse, inventoryInfoList, list =>
        {
            // The last kill may have been told while the list was on its way, and is never told again.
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
