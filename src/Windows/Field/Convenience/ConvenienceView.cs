/*
 * Provides the panel that the Travel menu and its lists of destinations share. A controller on the
 * same object sets the texts, adds cells with their click handlers and decides what the close
 * button does. The view keeps the cells in the order in which they were added, so that the focus
 * can start at the first.
 */
namespace GELM;

/// <summary>A menu with a title, a list of buttons and a button to go back.</summary>
public sealed class ConvenienceView : UIPanel
{
    [Bound] Text _titleText = null!;
    [Bound] ConvenienceWindowCell _cellTemplate = null!;

    readonly List<ConvenienceWindowCell> _cells = [];

    public Text titleText => _titleText;
    [field: Bound] public Text closeButtonText { get; } = null!;
    [field: Bound] public Button closeButton { get; } = null!;
    [field: Bound] public ScrollView scrollRect { get; } = null!;

    public static ConvenienceView Create() => UIUtil.CreatePanelUI<ConvenienceView>("ui/ConvenienceWindow/ConvenienceView", CanvasManager.Layer.SceneUI);

    public ConvenienceWindowCell AddCell(string title, Action onClick)
    {
        var cell = _cellTemplate.AddCopy();
        cell.titleText.Value = title;
        cell.button.OnClick.Add(onClick);
        _cells.Add(cell);
        return cell;
    }

    public override bool OnBackKey()
    {
        // The back key runs the handlers of the close button, so a controller has to define
        // leaving only once.
        closeButton.OnClick.Raise();
        return true;
    }

    /// <summary>
    /// An empty list still needs a focused object, so the close button takes the focus then.
    /// </summary>
    public override void SelectFirstObject() => (_cells.Count > 0 ? _cells[0].button : closeButton).Select();
    public override void SelectCancelObject() => closeButton.Select();

    protected override void OnCreate() => _cellTemplate.Object.Active = false;

    /// <summary>
    /// Must stay paired with the decrement in OnDisable, or the shared count would drift with each
    /// window.
    /// </summary>
    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;
}

/// <summary>A button of the list.</summary>
public sealed class ConvenienceWindowCell : Component
{
    [Bound] Text _titleText = null!;

    [field: Bound] public Button button { get; } = null!;
    public Text titleText => _titleText;
}
