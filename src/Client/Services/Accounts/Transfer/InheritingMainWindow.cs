using System.Collections;

namespace GELM;

/// <summary>Greets a new player, who may have an account on another device.</summary>
public sealed class InheritingMainWindow : UIPanel
{
    [Bound] private Text _titleText = null!, _messageText = null!, _firstButtonText = null!, _inheritButtonText = null!;
    [Bound] private Button _firstButton = null!, _inheritButton = null!;

    public GameEvent<bool> onSelectInherit { get; } = new();

    /// <summary>Ends when the player has chosen.</summary>
    public static IEnumerator ShowWindow(Action<bool> callback)
    {
        var window = UIUtil.CreatePanelUI<InheritingMainWindow>("GELM/Inheriting/InheritingMainWindow", CanvasManager.Layer.SceneUI);
        window.onSelectInherit.Add(callback);
        yield return new Until(() => !window.Exists());
    }

    public override void SelectFirstObject() => _firstButton.Select();

    protected override void OnCreate()
    {
        (_titleText.Value, _messageText.Value) = (StringTable.LoginUI1, StringTable.LoginUI2);
        (_firstButtonText.Value, _inheritButtonText.Value) = (StringTable.LoginUI3, StringTable.LoginUI4);
        _firstButton.OnClick.Add(() => Select(false));
        _inheritButton.OnClick.Add(() => Select(true));
    }

    private void Select(bool isInheriting)
    {
        onSelectInherit.Raise(isInheriting);
        Object.Destroy();
    }
}
