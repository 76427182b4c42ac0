using Morvik.Context.PlayerPrefsService;

namespace GELM.Quest;

// The quest that the main screen shows.
public sealed partial class QuestData
{
    int? _trackingQuestId;

    /// <summary>Raised with the numbers of the quest before and the quest now.</summary>
    public GameEvent<int, int> onChangeTrackingQuest { get; } = new();
    public GameEvent<int> onUpdateTrackingQuest { get; } = new();

    /// <summary>The quest that the player follows; 0 for none. It is still the same after a restart.</summary>
    public int trackingQuestId
    {
        get
        {
            // Before the list is there, nothing is known of any quest.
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

    /// <summary>Follows a quest, or none. False when it cannot be followed.</summary>
    public bool SetTrackingQuest(int questId)
    {
        trackingQuestId = 0;
        if (FindQuestInfo(questId) is not { acceptStatus: AcceptStatus.Accept, element.enableTrackProgress: true })
            return false;
        trackingQuestId = questId;
        return true;
    }

    // An open window may still show the list before the last one.
    public bool SetTrackingQuest(QuestInfo? questInfo) => SetTrackingQuest(questInfo?.element.questId ?? 0);

    /// <summary>Lets go of a quest that is over, and follows the one that the guide line asks for; without a guide line, the next one.</summary>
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
