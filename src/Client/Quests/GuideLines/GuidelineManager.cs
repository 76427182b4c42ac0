using System.Runtime.CompilerServices;
using GELM.Achievement;
using Morvik.Context.PlayerPrefsService;

/// <summary>
/// Manages the guide line, which shows players where to go next: to the tracked quest, or else to the next step of the current chapter.
/// </summary>
public sealed partial class GuidelineManager
{
    static GuideLineObject? _lineObject;

    readonly GELM.Quest.QuestData questData;
    readonly AchieveData achieveData;
    readonly List<GuideLineGroup> _groupList = [];
    int? _activeGroupdId;
    bool isVisible;

    public GuidelineManager(GELM.Quest.QuestData questData, AchieveData achieveData)
    {
        this.questData = questData;
        this.achieveData = achieveData;
        questData.onQuestAccept.Add(OnNotifyQuestAccept);
        questData.onQuestAbort.Add(OnNotifyQuestAbort);
        questData.onQuestReport.Add(OnNotifyQuestClear);
        questData.onQuestProgress.Add(OnNotifyQuestProgress);
        questData.onUpdateTrackingQuest.Add(OnNotifyTrackingQuestUpdate);
        questData.onChangeTrackingQuest.Add(onNotifyTrackingQuestChange);
        achieveData.onAddNewClearAchieve.Add(OnNotifyAchieveClear);
    }

    /// <summary>Raised after the player has chosen another chapter.</summary>
    public GameEvent<GuideLineGroupElement> onChangeActiveGroup { get; } = new();

    /// <summary>Raised with the step that the player has to complete next, or with null if there is none.</summary>
    public GameEvent<GuideLineElement?> onMissionUpdate { get; } = new();

    public List<GuideLineGroup> groupList
    {
        get
        {
            SetupGroup(isFlash: false);
            return _groupList;
        }
    }

    public GuideLineGroup? activeGroup { get; set; }
    public GuideLineGroupElement? activeGroupElement => activeGroup?.element;

    /// <summary>
    /// Next step of the chapter that the player follows. If that chapter is complete, the next step of another unlocked chapter.
    /// </summary>
    public GuideLineElement? processingGuideLine => activeGroup?.processingGuideLine
        ?? _groupList.Find(group => group.processingGuideLine is not null && CheckGroupOpen(group))?.processingGuideLine;

    /// <summary>
    /// The step to which the line on the map leads. The tracked quest has priority, then the quest that auto-play is about to accept, then
    /// the chapter.
    /// </summary>
    public GuideLineElement? leadingGuideLine => FindStep(questData.trackingQuestId) ?? FindStep(fetchedQuestId) ?? processingGuideLine;

    /// <summary>ID of the quest that auto-play is about to accept; 0 for none. Used only while the player tracks no quest.</summary>
    public int fetchedQuestId { get; private set; }

    /// <summary>
    /// ID of the chapter that the player follows; 0 for none. A chapter that the player has chosen is saved with the character.
    /// </summary>
    public int activeGroupdId
    {
        get
        {
            SetupGroup(isFlash: false);
            return _activeGroupdId ?? 0;
        }
        set
        {
            if (activeGroupdId == value)
                return;
            _activeGroupdId = value;
            activeGroup = FindGroup(value);
            CharacterConfig.guideLineGroupdId = value;
        }
    }

    /// <summary>Whether the guide line is visible on the map.</summary>
    public bool Visible
    {
        set
        {
            isVisible = value;
            if (_lineObject.Exists())
                _lineObject.SetActive(value);
        }
    }

    static GuideLineObject lineObject => _lineObject.Exists() ? _lineObject : _lineObject = GuideLineObject.Create();

    public GuideLineGroup? FindGroup(int groupdId) => _groupList.Find(group => group.groupdId == groupdId);

    public bool CheckGroupOpen(GuideLineGroup? group) =>
        group is not null && (group.element.triggerAchieveNo <= 0 || achieveData.CheckAchieveClear(group.element.triggerAchieveNo));

    public bool CheckGroupOpen(int groupdId) => CheckGroupOpen(groupList.Find(group => group.groupdId == groupdId));

    public int GetDefaultGroupdId() => _groupList.Find(CheckGroupOpen)?.groupdId ?? 0;

    /// <summary>Shows the route to the NPC who gives a quest.</summary>
    public void Fetch(int questId)
    {
        if (fetchedQuestId == questId)
            return;
        fetchedQuestId = questId;
        UpdateGuideLine(isFlash: false);
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() =>
    {
        var guide = GameSystem.inst.guideLineManager;
        guide.fetchedQuestId = 0;
        guide._groupList.Clear();
    });

    public void ResetActiveGroup()
    {
        activeGroup = null;
        _activeGroupdId = null;
    }

    /// <summary>Switches to another chapter. Returns false if it is already active or still locked.</summary>
    public bool ChangeActiveGroup(int groupdId)
    {
        if (groupdId == activeGroupdId || FindGroup(groupdId) is not { } group || !CheckGroupOpen(group))
            return false;
        activeGroupdId = groupdId;
        UpdateGuideLine(isFlash: false);
        // Stop tracking the previous quest, because its line would lead the player somewhere else.
        questData.SetTrackingQuest(null);
        questData.AutoSelectTrackingQuest();
        onChangeActiveGroup.Raise(group.element);
        return true;
    }

    /// <summary>Applies the player's setting for whether the guide line is visible.</summary>
    public void SettingOptionFlag(bool isDrawLine)
    {
        if (_lineObject.Exists())
            _lineObject.isPermitDraw = isDrawLine;
    }

    void SetupGroup(bool isFlash)
    {
        if (isFlash || _groupList.Count == 0)
        {
            // Chapters stay marked as new until the player has looked at them, even if the map changes several times before that.
            var news = _groupList.FindAll(group => group.isNew).ConvertAll(group => group.groupdId);
            _groupList.Clear();
            _groupList.AddRange(GlobalResources.instance.guideLineGroupData.elements.DistinctBy(group => group.id)
                .Select(group => new GuideLineGroup(group) { isNew = news.Contains(group.id) }));
        }
        if (_groupList.Count == 0)
            return;
        // Use the saved chapter if the player has chosen one. The default chapter is never saved.
        _activeGroupdId ??= CheckGroupOpen(FindGroup(CharacterConfig.guideLineGroupdId)) ? CharacterConfig.guideLineGroupdId : GetDefaultGroupdId();
        activeGroup ??= FindGroup(_activeGroupdId.Value);
    }
}
