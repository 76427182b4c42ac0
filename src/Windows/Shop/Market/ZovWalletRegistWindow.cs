/*
 * Builds the wallet panel and reflects whether the entered address can be sent. Create makes the
 * panel and fills in its fixed texts; ZovWalletRegistController then attaches the click handlers
 * and calls Judge after each edit. The window decides nothing about addresses itself.
 */
using static StringTable.TableData;

/// <summary>Shows the address of the player's wallet, and an input field for a new one.</summary>
public sealed class ZovWalletRegistWindow : UIPanel
{
    const string path = "ui/ZovWalletRegistWindow/ZovWalletRegistWindow";

    /// <summary>
    /// Caption colours of the OK button while it is enabled and while it is disabled.
    /// </summary>
    [Bound] Color _usualColor, _closedColor;

    /// <summary>
    /// The properties have no setter, so the attribute targets their backing fields. These have to
    /// be filled by the time CreatePanelUI returns, because Create writes to them right away.
    /// </summary>
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text currentIdLabel { get; } = null!;
    [field: Bound] public Text currentIdText { get; } = null!;
    [field: Bound] public Text newIdLabel { get; } = null!;
    [field: Bound] public InputField newIdInputField { get; } = null!;
    [field: Bound] public Text newIdInputPlaceholder { get; } = null!;
    [field: Bound] public Text warningText { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
    [field: Bound] public Button cancelButton { get; } = null!;
    [field: Bound] public Text cancelButtonText { get; } = null!;

    public static ZovWalletRegistWindow Create()
    {
        var window = UIUtil.CreatePanelUI<ZovWalletRegistWindow>(path, CanvasManager.Layer.SceneUI);
        window.titleText.Value = Text(ZovWalletRegistUI1);
        window.currentIdLabel.Value = Text(ZovWalletRegistUI2);
        window.newIdLabel.Value = Text(ZovWalletRegistUI3);
        window.newIdInputPlaceholder.Value = Text(ZovWalletRegistUI11);
        window.okButtonText.Value = Text(ZovWalletRegistUI4);
        window.cancelButtonText.Value = Text(ZovWalletRegistUI5);
        window.currentIdText.Value = "";
        window.warningText.Value = "";
        return window;
    }

    /// <summary>Enables the button for the typed address, or shows a warning if the address is not valid.</summary>
    public void Judge(string? warning)
    {
        // Null enables OK; an empty string disables it silently; other text disables it and is
        // shown as the reason.
        okButton.Interactable = warning is null;
        okButtonText.Color = warning is null ? _usualColor : _closedColor;
        warningText.Value = warning ?? "";
    }

    public override bool OnBackKey()
    {
        // Raises the click instead of closing the window, so that the back key leaves through the
        // same handler as the cancel button.
        cancelButton.OnClick.Raise();
        return true;
    }

    /// <summary>
    /// A disabled OK button is passed over for the input field, as when the window has just opened.
    /// </summary>
    public override void SelectFirstObject() => (okButton.Interactable ? okButton : (Selectable)newIdInputField).Select();

    public override void SelectCancelObject() => cancelButton.Select();

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
