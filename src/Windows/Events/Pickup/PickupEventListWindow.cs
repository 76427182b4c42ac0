/*
 * Shows current events as banners and opens the one that is clicked, by web page or detail window.
 * Register supplies the function that creates the event window, which picks this list or the
 * calendar. While an event is open the list is hidden, not destroyed; End then either shows it
 * again or closes it. Closing goes through closeWindowFunc, which also tells whether the player
 * went to an event.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>The window of current events, shown as a list of banners.</summary>
public sealed class PickupEventListWindow : UIPanel
{
    public const string UI_PATH = "ui/PickupEventListWindow/PickupEventListWindow";

    [Bound] PickupEventListBanner _bannerProtoObj = null!;
    [Bound] Text _titleText = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] Button _closeButton = null!;
    [Bound] Text _closeButtonText = null!;
    Action<bool> closeWindowFunc = null!;

    /// <summary>
    /// The setting is read at each call and not at registration. The calendar calls onClose only
    /// when the player leaves for an NPC, whereas the list calls it on every close.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PickupEventListExec.createList = (events, onClose) => GlobalResources.instance.constData.enablePickupEventSchedule
        ? GELM.PickupEvent.META.ShowWindow(() => onClose(true)).Object
        : Show(events, onClose).Object;

    /// <param name="closeWindowFunc">Called to close the window, with whether the player has gone to an event.</param>
    /// <param name="eventList">Events to show.</param>
    public static PickupEventListWindow Create(Action<bool> closeWindowFunc, List<PickupEventElement>? eventList)
    {
        // The main UI is hidden here and not shown again by this class, so whoever handles the
        // close has to do that.
        UIManager.MainUIVisible = false;
        var window = UIUtil.CreatePanelUI<PickupEventListWindow>(UI_PATH, CanvasManager.Layer.SceneUI);
        // The window does not destroy itself. The function given here has to do it, as the one in
        // Show does.
        window.closeWindowFunc = closeWindowFunc;
        window.SetEventInfo(eventList);
        return window;
    }

    /// <summary>
    /// Adds one banner per event to those already there, so call it once per window. A null list
    /// adds none.
    /// </summary>
    public void SetEventInfo(List<PickupEventElement>? eventList)
    {
        _titleText.Value = GetStringTable(PickupEventUI7);
        _closeButtonText.Value = GetStringTable(TableData.CloseUI1);
        foreach (var row in eventList ?? [])
            _bannerProtoObj.AddCopy().SetInfo(ClickBanner, row);
    }

    public void ClickBanner(PickupEventElement row)
    {
        UIUtil.Visible(this, false);
        // Hidden windows run no coroutines, so a shared object runs this one.
        CoroutineManager.Shared.StartTask(OpenDetail(row));
    }

    public void ClickCloseButton() => closeWindowFunc(false);

    public override bool OnBackKey()
    {
        ClickCloseButton();
        // Reports the key as handled.
        return true;
    }

    public override void SelectFirstObject() => (_scrollRect.Content!.Object.GetBelow<Button>() ?? _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        // The banner in the layout serves only as a template for AddCopy, so it is not shown
        // itself.
        _bannerProtoObj.Object.Active = false;
        _closeButton.OnClick.Add(ClickCloseButton);
    }

    IEnumerator OpenDetail(PickupEventElement row)
    {
        if (row.detailsWebURL.Length > 0)
            yield return PickupEventWays.ShowPage(row, this, End);
        else
        {
            // Declared before it is assigned because the callback has to refer to the window that
            // Create returns.
            PickupEventWindow detail = null!;
            detail = PickupEventWindow.Create(result =>
            {
                detail.Object.Destroy();
                End(result != PickupEventWindow.ResultActionType.Cancel);
            });
            detail.SetEventInfo(row);
        }
    }

    /// <summary>
    /// Both ways of opening an event finish here. They run on a shared object and can outlast this
    /// window, so its existence is checked before it is closed or shown.
    /// </summary>
    void End(bool isGone)
    {
        if (!this.Exists())
            return;
        if (isGone)
            closeWindowFunc(true);
        else
            UIUtil.Visible(this, true);
    }

    static PickupEventListWindow Show(List<PickupEventElement> events, Action<bool> onClose)
    {
        PickupEventListWindow window = null!;
        window = Create(isGone =>
        {
            // The window is destroyed before onClose runs, so the receiver no longer finds it on
            // screen.
            window.Object.Destroy();
            onClose(isGone);
        }, events);
        return window;
    }
}

public sealed class PickupEventListBanner : Component
{
    [Bound] Button _button = null!;
    [Bound] Text _textLabel = null!;
    [Bound] Text _termText = null!;
    [Bound] Image _bannerImage = null!;

    public PickupEventElement element { get; private set; } = null!;

    public void SetInfo(Action<PickupEventElement> callBack, PickupEventElement row)
    {
        element = row;
        // Cleared first, so that a banner filled a second time opens only its latest event.
        _button.OnClick.Clear();
        _button.OnClick.Add(() => callBack(row));
        _textLabel.Value = PickupEventPictures.TitleOf(row);
        _termText.Value = PickupEventPictures.TermOf(row);
        // Stays disabled until a picture has loaded. Load calls back only on success, so after a
        // failed download the title and term remain without an image.
        _bannerImage.Enabled = false;
        if (row.bannerImageURL.Length > 0)
            StartTask(PickupEventPictures.Load(PickupEventPictures.AddressOf(row), picture => (_bannerImage.Sprite, _bannerImage.Enabled) = (picture, true)));
    }
}
