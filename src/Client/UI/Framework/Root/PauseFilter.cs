/// <summary>Covers the game while it is paused.</summary>
public sealed class PauseFilter : UIPanel
{
    [field: Bound] public Button closeButton { get; } = null!;
    [field: Bound] public Text titleLabel { get; } = null!;

    public static PauseFilter Create(Action onClick)
    {
        var filter = UIUtil.CreatePanelUI<PauseFilter>("GELM/Common/PauseFilter", CanvasManager.Layer.PauseFilter);
        filter.closeButton.OnClick.Add(onClick);
        return filter;
    }

    public override bool OnBackKey()
    {
        closeButton.OnClick.Raise();
        return true;
    }

    public override void SelectFirstObject() => closeButton.Select();

    protected override void OnCreate() => titleLabel.Value = StringTable.PauseUI1;
}
