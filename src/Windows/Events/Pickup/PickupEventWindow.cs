/*
 * Presents one event and hands the player's decision to a callback instead of acting on the window
 * itself. Create makes the window and stores the callback; SetEventInfo must follow, because the
 * click handlers read the event it stores. Joining goes through PickupEventWays, which asks the
 * player and starts the journey, while the web page opens directly. The close button, the back
 * key, a missing event and a confirmed journey all end in CloseWindow, which only invokes the
 * callback.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>The window of one event: its description, its dates, and a button that leads there.</summary>
public sealed class PickupEventWindow : UIPanel
{
    public const string UI_PATH = "ui/PickupEventWindow/PickupEventWindow";

    [Bound] Text _titleText = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Button _bannerButton = null!;
    [Bound] Image _bannerImage = null!;
    [Bound] SceneObject _termObj = null!;
    [Bound] Text _startDateText = null!;
    [Bound] Text _endDateText = null!;
    [Bound] Text _descriptionText = null!;
    [Bound] Button _joinButton = null!;
    [Bound] Text _joinButtonText = null!;
    [Bound] Button _detailsButton = null!;
    [Bound] Text _detailsButtonText = null!;
    [Bound] Button _closeButton = null!;
    [Bound] Text _closeButtonText = null!;
    PickupEventElement row = null!;
    Action<ResultActionType> resultAction = null!;

    public enum ResultActionType { Cancel, JumpToNPC, JumpToShop }

    /// <param name="resultAction">Called with the player's choice. It has to close the window.</param>
    public static PickupEventWindow Create(Action<ResultActionType> resultAction)
    {
        // Nothing in this class shows the main screen again, so whoever receives the result has to
        // deal with it.
        UIManager.MainUIVisible = false;
        var window = UIUtil.CreatePanelUI<PickupEventWindow>(UI_PATH, CanvasManager.Layer.SceneUI);
        window.resultAction = resultAction;
        return window;
    }

    public void SetEventInfo(PickupEventElement? shown)
    {
        if (shown is null)
        {
            // Without an event there is nothing to fill in, so the owner is told at once, as if
            // the player had cancelled.
            CloseWindow(ResultActionType.Cancel);
            return;
        }
        row = shown;
        _titleText.Value = PickupEventPictures.TitleOf(row);
        _startDateText.Value = PickupEventPictures.DateOf(row.startDate);
        _endDateText.Value = PickupEventPictures.DateOf(row.endDate);
        // One known date is enough to show the period.
        _termObj.Active = row.startDate is not null || row.endDate is not null;
        _descriptionText.Value = UIUtil.GetModifiedMessage(row.description);
        _joinButtonText.Value = PickupEventWays.NameOf(row) ?? "";
        // A null name means that the event leads nowhere at the moment, so the button is hidden
        // rather than left blank.
        _joinButton.Object.Active = PickupEventWays.NameOf(row) is not null;
        _detailsButtonText.Value = GetStringTable(PickupEventUI2);
        var hasPage = row.detailsWebURL.Length > 0;
        _detailsButton.Object.Active = hasPage;
        _bannerButton.Interactable = hasPage;
        _closeButtonText.Value = GetStringTable(TableData.BackUI1);
        // The banner stays hidden until its picture has been delivered, so an event without a
        // picture address shows none.
        _bannerButton.Object.Active = false;
        if (row.bannerImageURL.Length > 0)
            StartTask(PickupEventPictures.Load(PickupEventPictures.AddressOf(row), picture => (_bannerImage.Sprite, _bannerButton.Object.Active) = (picture, true)));
        _scrollRect.VerticalNormalizedPosition = 1;
        SelectFirstObject();
    }

    public void ClickJoinButton()
    {
        // The window is only hidden during the question, so that a refusal can bring it back with
        // its contents intact.
        UIUtil.Visible(this, false);
        PickupEventWays.Ask(row, isGone =>
        {
            // The answer arrives later, when the window may already be gone.
            if (!this.Exists())
                return;
            // Uses the same precedence as PickupEventWays: an event with npcNo 12 and gachaId 5
            // counts as a jump to the NPC.
            if (isGone)
                CloseWindow(row.npcNo >= 1 ? ResultActionType.JumpToNPC : ResultActionType.JumpToShop);
            else
                UIUtil.Visible(this, true);
        });
    }

    public void ClickDetailsButton() => CommonUtil.LoginWebShop(row.detailsWebURL);

    public void ClickCloseButton() => CloseWindow(ResultActionType.Cancel);

    public void CloseWindow(ResultActionType type) => resultAction(type);

    public override bool OnBackKey()
    {
        ClickCloseButton();
        return true;
    }

    /// <summary>
    /// Picks the first visible button of details, join and close, so SetEventInfo calls it only
    /// after deciding which ones are visible.
    /// </summary>
    public override void SelectFirstObject() =>
        (_detailsButton.Object.Active ? _detailsButton : _joinButton.Object.Active ? _joinButton : _closeButton).Select();

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        _bannerButton.OnClick.Add(ClickDetailsButton);
        _detailsButton.OnClick.Add(ClickDetailsButton);
        _joinButton.OnClick.Add(ClickJoinButton);
        _closeButton.OnClick.Add(ClickCloseButton);
    }
}
