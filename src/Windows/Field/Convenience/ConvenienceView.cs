namespace GELM;

/// <summary>A title, things to press, and the way back.</summary>
public sealed class ConvenienceView : UIPanel
{
    [Bound] Text _titleText = null!, _closeButtonText = null!;
    [Bound] ConvenienceWindowCell _cellTemplate = null!;
    [Bound] Button _closeButton = null!;
    [Bound] ScrollView _scrollRect = null!;

    readonly List<ConvenienceWindowCell> _cells = [];

    public Text titleText => _titleText;
    public Text closeButtonText => _closeButtonText;
    public Button closeButton => _closeButton;
    public ScrollView scrollRect => _scrollRect;

    public static ConvenienceView Create() => UIUtil.CreatePanelUI<ConvenienceView>("ui/ConvenienceWindow/ConvenienceView", CanvasManager.Layer.SceneUI);

    public ConvenienceWindowCell AddCell(string title, Action onClick)
    {
        var cell = _cellTemplate.Object.Clone(_cellTemplate.Object.Parent).Get<ConvenienceWindowCell>()!;
        cell.titleText.Value = title;
        cell.button.OnClick.Add(onClick);
        cell.Object.Active = true;
        _cells.Add(cell);
        return cell;
    }

    public override bool OnBackKey()
    {
        _closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => (_cells.Count > 0 ? _cells[0].button : _closeButton).Select();
    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate() => _cellTemplate.Object.Active = false;
}

/// <summary>One thing to press.</summary>
public sealed class ConvenienceWindowCell : Component
{
    [Bound] Button _button = null!;
    [Bound] Text _titleText = null!;

    public Button button => _button;
    public Text titleText => _titleText;
}
