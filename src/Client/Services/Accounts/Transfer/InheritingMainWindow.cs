namespace GELM;

/// <summary>Greets a new player and asks for an account on another device.</summary>
public sealed class InheritingMainWindow : TextDialogBase<bool>
{
    [Bound] Text _firstButtonText = null!, _inheritButtonText = null!;
    [Bound] Button _firstButton = null!, _inheritButton = null!;

    /// <param name="onSelectInherit">Told whether there is one to bring over.</param>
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

    // There is no way around this question.
    protected override void OnBack()
    {
    }
}
