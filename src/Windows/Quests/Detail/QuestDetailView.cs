using static StringTable.TableData;

namespace GELM.Quest;

/// <summary>All about the chosen quest, and what can be done with it where the window was opened.</summary>
public sealed partial class QuestDetailView : FactsViewAbstract
{
    [Bound] SceneObject _content = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _descArea = null!, _progressArea = null!, _acceptConditionArea = null!, _forceClearArea = null!;
    [Bound] Text _descLabel = null!, _progressLabel = null!, _acceptConditionLabel = null!, _rewardLabel = null!, _forceClearLabel = null!;
    [Bound] SceneObject _progressContent = null!, _acceptConditionContent = null!;
    [Bound] Text _descText = null!, _forceClearText = null!, _enableWeekText = null!, _deilyResetInfoText = null!;

    NPCElement? npcElement;
    GroupKey groupKey;
    QuestInfo? questInfo;
    PvpRoomDetailInfo? roomDetailInfo;

    static QuestData questData => GameSystem.inst.questData;

    /// <summary>Shows a quest, or nothing.</summary>
    /// <param name="npcElement">Whoever opened the window.</param>
    /// <param name="groupKey">The group in which the quest was chosen.</param>
    /// <param name="questInfo">The quest.</param>
    /// <param name="roomDetailInfo">The room, if it was chosen among rooms.</param>
    public void UpdateContent(NPCElement? npcElement, GroupKey groupKey, QuestInfo? questInfo, PvpRoomDetailInfo? roomDetailInfo = null)
    {
        if (this.questInfo?.element != questInfo?.element)
            _scrollRect.VerticalNormalizedPosition = 1;
        (this.npcElement, this.groupKey, this.questInfo, this.roomDetailInfo) = (npcElement, groupKey, questInfo, roomDetailInfo);
        UpdateContent();
    }

    public void UpdateContent()
    {
        _content.Active = questInfo is not null;
        if (questInfo is null)
            return;
        _titleText.Value = questInfo.element.name;
        _descText.Value = questInfo.questDescription;
        _descArea.Active = _descText.Value.Length > 0;
        Fill(_progressArea, _progressContent, Progress(questInfo));
        Fill(_acceptConditionArea, _acceptConditionContent, Conditions(questInfo));
        Fill(Rewards(questInfo));
        ShowRules(questInfo.element);
        ShowButtons(questInfo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (label, text) in new[]
        {
            (_descLabel, IntegrateQuestDescLabel1), (_progressLabel, IntegrateQuestDescLabel2), (_rewardLabel, IntegrateQuestDescLabel3),
            (_acceptConditionLabel, IntegrateQuestDescLabel4), (_forceClearLabel, IntegrateQuestLabel16),
        })
            label.Value = StringTable.GetStringTable(text);
        PrepareButtons();
    }

    void ShowRules(QuestElement quest)
    {
        _forceClearArea.Active = quest.openItemInfo.isValid;
        _forceClearText.Value = $"<color=yellow>{quest.openItemInfo}</color>";
        Show(_enableWeekText, quest.week == Week.None ? "" : StringTable.GetStringTable(IntegrateQuestLabel17, Morvik.CommonUtil.GetWeekName((int)quest.week)));
        Show(_deilyResetInfoText, quest.repeatType switch
        {
            QuestElement.RepeatType.Daily => StringTable.GetStringTable(QuestDetailUI60),
            QuestElement.RepeatType.Weekly => StringTable.GetStringTable(QuestDetailUI61),
            QuestElement.RepeatType.Repeat => StringTable.GetStringTable(QuestDetailUI62),
            _ => "",
        });
    }
}
