namespace GELM;

/// <summary>Welcomes new players and asks whether they have an account on another device.</summary>
public sealed class InheritingMainWindow : TextDialogBase<bool>
{
    [Bound] Text _firstButtonText = null!, _inheritButtonText = null!;
    [Bound] Button _firstButton = null!, _inheritButton = null!;

    /// <param name="onSelectInherit">Called with true if the player wants to transfer an account.</param>
    public static InheritingMainWindow Create(Action<bool> onSelectInherit)
    {
        var window = UIUtil.CreatePanelUI<InheritingMainWindow>("GELM/Inheriting/InheritingMainWindow", CanvasManager.Layer.SceneUI);
        window.resultAction = onSelectInherit;
        window.SetBackgroundType(BackgroundType.Tint);
        return window;
    }

    public override void SelectFirstObject() => _firstButton.Select();

    protected override void RegistEvent()
    {
        titleText.Value = StringTable.LoginUI1;
        messageText.Value = StringTable.LoginUI2;
        _firstButtonText.Value = StringTable.LoginUI3;
        _inheritButtonText.Value = StringTable.LoginUI4;
        Wire(_firstButton, () => Answer(false));
        Wire(_inheritButton, () => Answer(true));
    }

    // The back key does nothing, since the player has to answer.
    protected override void OnBack()
    {
    }
}
