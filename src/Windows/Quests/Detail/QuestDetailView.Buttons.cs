/*
 * Holds the command buttons of the quest page. PrepareButtons sets the labels and ties the buttons
 * to events; it belongs in the setup, because a second run would add the handlers again.
 * ShowButtons decides what is visible from the quest and from the fields npcElement, groupKey and
 * roomDetailInfo, so these must be up to date before it runs. Tracking is the one command handled
 * here instead of being raised as an event.
 */
using static StringTable.TableData;

namespace GELM.Quest;

public sealed partial class QuestDetailView
{
    [Bound] Button _acceptButton = null!, _abortButton = null!, _reportButton = null!, _payableReportButton = null!, _roomJoinButton = null!, _trackingButton = null!;
    [Bound] Text _acceptButtonText = null!, _abortButtonText = null!, _reportButtonText = null!, _payableReportButtonText = null!,
        _roomJoinButtonText = null!, _trackingButtonText = null!;

    // The rows in which they stand.
    [Bound] SceneObject _asideButtons = null!, _mainButtons = null!;

    // Raised when the player wants something done. The window does it.
    public GameEvent<QuestInfo> onSelectAcceptQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectAbortQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectReportQuestEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectPayableReportQuestEvent { get; } = new();
    /// <summary>
    /// The room is null when the player joins from the quest itself and not from a listed room.
    /// </summary>
    public GameEvent<QuestInfo, PvpRoomDetailInfo?> onSelectRoomJoinEvent { get; } = new();
    public GameEvent<QuestInfo, ItemElement> onSelectRewardDetailEvent { get; } = new();
    public GameEvent<QuestInfo> onSelectOtherQuestDetail { get; } = new();
    public GameEvent<int> onSelectAchieveDetail { get; } = new();

    /// <summary>What the player most likely wants to do.</summary>
    public Button? firstButton =>
        Array.Find([_acceptButton, _reportButton, _roomJoinButton, _trackingButton, _abortButton, _payableReportButton], button => button.Object.ActiveInHierarchy);

    /// <summary>Takes or reports the quest, when one of that can be done.</summary>
    public Button? questButton => Array.Find([_acceptButton, _reportButton], button => button.Object.ActiveInHierarchy);

    public void UpdateTrackingButton() => _trackingButtonText.Value = StringTable.GetStringTable(IsTracked ? IntegrateQuestButtonText7 : IntegrateQuestButtonText8);

    public void OnClickTrackingButton()
    {
        // Null ends the tracking. The label is set afterwards from the tracked ID, so it shows
        // what questData really holds.
        questData.SetTrackingQuest(IsTracked ? null : questInfo);
        UpdateTrackingButton();
    }

    /// <summary>
    /// False while no quest is shown, so the label then offers to start tracking.
    /// </summary>
    bool IsTracked => questInfo is { } quest && questData.trackingQuestId == quest.element.questId;

    void PrepareButtons()
    {
        Prepare(_acceptButton, _acceptButtonText, IntegrateQuestButtonText1, onSelectAcceptQuestEvent.Raise);
        Prepare(_abortButton, _abortButtonText, IntegrateQuestButtonText2, onSelectAbortQuestEvent.Raise);
        Prepare(_reportButton, _reportButtonText, IntegrateQuestButtonText3, onSelectReportQuestEvent.Raise);
        Prepare(_payableReportButton, _payableReportButtonText, IntegrateQuestButtonText4, onSelectPayableReportQuestEvent.Raise);
        Prepare(_roomJoinButton, _roomJoinButtonText, IntegrateQuestButtonText6, quest => onSelectRoomJoinEvent.Raise(quest, roomDetailInfo));
        _trackingButton.OnClick.Add(OnClickTrackingButton);
    }

    void Prepare(Button button, Text label, StringTable.TableData text, Action<QuestInfo> action)
    {
        label.Value = StringTable.GetStringTable(text);
        // The field is read at the click and not now, so the handler acts on the quest shown at
        // that moment.
        button.OnClick.Add(() => action(questInfo!));
    }

    void ShowButtons(QuestInfo quest)
    {
        // A quest is free if it was chosen neither in a direct-clear group nor through a room.
        // Otherwise accepting, aborting, tracking and reporting are all ruled out.
        var (element, isFree, isAccepted) = (quest.element, !META.CheckDirectClearGroup(groupKey) && roomDetailInfo is null, quest.acceptStatus == AcceptStatus.Accept);
        // Whoever did not give it does not take it back.
        var isHere = isFree && isAccepted && npcElement?.ContainShopNo(element.shopNo) == true;
        var canBegin = isFree && quest.acceptStatus == AcceptStatus.NoAccept && npcElement is not null;
        Show(_acceptButton, canBegin);
        Show(_abortButton, isFree && isAccepted);
        Show(_trackingButton, isFree && isAccepted && element.enableTrackProgress);
        Show(_reportButton, isHere && META.CanReport(quest, npcElement));
        // The && binds more tightly than the ||, so a direct-clear group shows this button
        // whatever canForceClearWithOrder says.
        Show(_payableReportButton, META.CheckDirectClearGroup(groupKey) || (isHere || canBegin) && quest.canForceClearWithOrder);
        // With a room outside a direct-clear group, isHere is false and the second half decides,
        // which leaves joining as the only possible command.
        Show(_roomJoinButton, element.isTargetSpDefeat && (isHere || roomDetailInfo is not null && !META.CheckDirectClearGroup(groupKey)));
        UpdateTrackingButton();
        // Has to follow the calls above, because a row is shown only if one of its buttons has
        // just been made active.
        foreach (var row in (SceneObject[])[_asideButtons, _mainButtons])
            row.Active = row.Children.Any(button => button.Active);
    }

    static void Show(Button button, bool isShown) => button.Object.Active = isShown;
}
