using Morvik.Context.PlayerPrefsService;

namespace GELM.Quest;

// The quest that the player follows, which the main screen shows.
public sealed partial class QuestData
{
    int? _trackingQuestId;

    /// <summary>Raised with the numbers of the former and the new quest.</summary>
    public GameEvent<int, int> onChangeTrackingQuest { get; } = new();
    public GameEvent<int> onUpdateTrackingQuest { get; } = new();

    /// <summary>Number of the quest that the player follows; 0 for none. It is saved and restored after a restart.</summary>
    public int trackingQuestId
    {
        get
        {
            // The saved number can only be checked once the list of quests has arrived.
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

    /// <summary>Follows a quest, or none for 0. Returns false if the quest cannot be followed.</summary>
    public bool SetTrackingQuest(int questId)
    {
        trackingQuestId = 0;
        if (FindQuestInfo(questId) is not { acceptStatus: AcceptStatus.Accept, element.enableTrackProgress: true })
            return false;
        trackingQuestId = questId;
        return true;
    }

    // Only the number is used, since an open window may still hold records of an older list.
    public bool SetTrackingQuest(QuestInfo? questInfo) => SetTrackingQuest(questInfo?.element.questId ?? 0);

    /// <summary>
    /// If the player follows no accepted quest, follows the one that the guide line asks for; without a guide line, the next accepted one.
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
