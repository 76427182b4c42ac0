using Morvik.Context.PlayerPrefsService;

namespace GELM.Quest;

// The quest that the player tracks. The main screen shows its progress.
public sealed partial class QuestData
{
    int? _trackingQuestId;

    /// <summary>Raised with the IDs of the previously tracked quest and the new one.</summary>
    public GameEvent<int, int> onChangeTrackingQuest { get; } = new();
    public GameEvent<int> onUpdateTrackingQuest { get; } = new();

    /// <summary>ID of the quest that the player tracks; 0 for none. It is saved, and restored after a restart.</summary>
    public int trackingQuestId
    {
        get
        {
            // The saved ID can only be checked after the list of quests has arrived.
            if (_trackingQuestId is null && isListed)
                _trackingQuestId = CheckQuestAccept(CharacterConfig.pursuitQuestId) ? CharacterConfig.pursuitQuestId : 0;
            return _trackingQuestId ?? 0;
        }
        private set
        {
            var before = trackingQuestId;
            if (before == value)
                return;
            _trackingQuestId = value;
            CharacterConfig.pursuitQuestId = value;
            onChangeTrackingQuest.Raise(before, value);
        }
    }

    public QuestInfo? trackingQuestInfo => trackingQuestId < 1 ? null : FindQuestInfo(trackingQuestId);

    /// <summary>Tracks a quest; 0 stops tracking. Returns false if the quest cannot be tracked.</summary>
    public bool SetTrackingQuest(int questId)
    {
        trackingQuestId = 0;
        if (FindQuestInfo(questId) is not { acceptStatus: AcceptStatus.Accept, element.enableTrackProgress: true })
            return false;
        trackingQuestId = questId;
        return true;
    }

    // Use only the ID, because an open window may still hold records from an older list.
    public bool SetTrackingQuest(QuestInfo? questInfo) => SetTrackingQuest(questInfo?.element.questId ?? 0);

    /// <summary>
    /// If no accepted quest is tracked, tracks the quest that the guide line asks for; if there is none, the next accepted quest.
    /// </summary>
    public void AutoSelectTrackingQuest()
    {
        if (trackingQuestInfo?.acceptStatus == AcceptStatus.Accept)
            return;
        trackingQuestId = 0;
        var next = questInfoList.Find(quest => quest is { acceptStatus: AcceptStatus.Accept, element.enableTrackProgress: true }
            && (GameSystem.inst.guideLineManager.processingGuideLine is null || CheckCurrentGuideLineTarget(quest.element.questId)));
        if (next is not null)
            SetTrackingQuest(next);
    }
}
