namespace GELM;

/// <summary>
/// Base class of the dialogs in which players enter numbers for a guardian. The dialog stays open until the server has accepted them.
/// </summary>
public abstract class GuildGuardianPopupView : UIPanel
{
    [Bound] Button _backgroundButton = null!;
    [Bound] Button _closeButton = null!;

    [field: Bound] public Button submitButton { get; } = null!;

    /// <summary>Closes the dialog, unless its opening or closing animation is still running.</summary>
    public void Close()
    {
        if (this.Exists() && Object.GroupState.BlocksInput)
            StartTask(UIUtil.Hide(() => Object.Destroy(), Object));
    }

    public override bool OnBackKey()
    {
        Close();
        return true;
    }

    public override void SelectCancelObject() => _closeButton.Select();

    protected override void OnCreate()
    {
        StartTask(UIUtil.Display(Object));
        _backgroundButton.OnClick.Add(Close);
        _closeButton.OnClick.Add(Close);
    }

    protected static T Create<T>(string name) where T : GuildGuardianPopupView => UIUtil.CreatePanelUI<T>($"GELM/GuildGuardian/{name}", CanvasManager.Layer.SceneUI);
}
