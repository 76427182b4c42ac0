using System.Collections;

namespace GELM.Quest;

/// <summary>The quests of the own character as the server last told them.</summary>
public sealed class QuestData : Component
{
    readonly Dictionary<int, AcceptStatus> _states = [];

    public TaskBlockGroup taskBlockGroup { get; } = new();
    public QuestAcceptListResponse? acceptListResponse { get; private set; }
    public QuestClearListResponse? clearListResponse { get; private set; }

    // Raised with the quest's number.
    public GameEvent<int> onQuestProgress { get; } = new();
    public GameEvent<int> onQuestAccept { get; } = new();
    public GameEvent<int> onQuestAbort { get; } = new();
    public GameEvent<int> onQuestReport { get; } = new();

    /// <summary>The quest that the player follows. None can be chosen yet.</summary>
    public QuestInfo? trackingQuestInfo { get; private set; }

    /// <summary>Raised with the numbers of the quest before and the quest now.</summary>
    public GameEvent<int, int> onChangeTrackingQuest { get; } = new();
    public GameEvent<int> onUpdateTrackingQuest { get; } = new();

    public static QuestData Create(SceneObject? owner) => (owner ?? new(nameof(QuestData))).Add<QuestData>();

    /// <summary>Stops what is being fetched.</summary>
    public void Reset()
    {
        StopAllTasks();
        taskBlockGroup.ClearBlock();
    }

    public bool CheckQuestAcceptStatus(int questNo, AcceptStatus status) => _states.GetValueOrDefault(questNo, AcceptStatus.NoAccept) == status;
    public bool CheckQuestNoAccept(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.NoAccept);
    public bool CheckQuestAccept(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.Accept);
    public bool CheckQuestClear(int questId) => CheckQuestAcceptStatus(questId, AcceptStatus.Reported);

    /// <summary>How far a quest is, from 0 to 1. None counts anything yet.</summary>
    public double GetQuestProgress(int questId) => 0;

    /// <summary>Counts what was collected for quests. None counts anything yet.</summary>
    public void UpdateCollectDiff(int itemNo, int count)
    {
    }

    public TaskHandle UpdateQuestInfoListAsync() => StartTask(Fetch());

    public void OnQuestAccept(int questId) => Change(questId, AcceptStatus.Accept, onQuestAccept);
    public void OnQuestAbort(int questId) => Change(questId, AcceptStatus.NoAccept, onQuestAbort);
    public void OnQuestReport(int questId) => Change(questId, AcceptStatus.Reported, onQuestReport);

    void Change(int questId, AcceptStatus status, GameEvent<int> changed)
    {
        _states[questId] = status;
        changed.Raise(questId);
    }

    IEnumerator Fetch()
    {
        yield return NetManager.inst.ExchangePacket<QuestAcceptListResponse>(reply => acceptListResponse = reply, new QuestAcceptListRequest());
        yield return NetManager.inst.ExchangePacket<QuestClearListResponse>(reply => clearListResponse = reply, new QuestClearListRequest());
        _states.Clear();
        foreach (var quest in acceptListResponse?.acceptInfos ?? [])
            _states[quest.questId] = AcceptStatus.Accept;
        foreach (var quest in clearListResponse?.infoS ?? [])
            _states[quest.questId] = AcceptStatus.Reported;
    }
}
