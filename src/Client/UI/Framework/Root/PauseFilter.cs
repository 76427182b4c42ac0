/// <summary>Covers the game while it is paused.</summary>
public sealed class PauseFilter : UIPanel
{
    [Bound] Button _closeButton = null!;
    [Bound] Text _titleLabel = null!;

    public Button closeButton => _closeButton;
    public Text titleLabel => _titleLabel;

    public static PauseFilter Create(Action onClick)
    {
        var filter = UIUtil.CreatePanelUI<PauseFilter>("GELM/Common/PauseFilter", CanvasManager.Layer.PauseFilter);
        filter._closeButton.OnClick.Add(onClick);
        return filter;
    }

    public override bool OnBackKey()
    {
        _closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => _closeButton.Select();

    protected override void OnCreate() => _titleLabel.Value = StringTable.PauseUI1;
}
