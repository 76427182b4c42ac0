/*
 * Shows a message in a panel that the OK button and the back key close in the same way. The text
 * can be set after the panel has opened, which lets callers show it while they wait for an answer.
 */
using static StringTable.TableData;

/// <summary>Dialog with the total of the values that all items in a case give.</summary>
public class TotalValueDialog : UIPanel
{
    [field: Bound] public Text TitleText { get; } = null!;
    /// <summary>
    /// May be missing, as in a derived dialog with its own content; SetMessage then does nothing.
    /// </summary>
    [field: Bound] public Text? TotalValueText { get; }
    [field: Bound] public Button OkButton { get; } = null!;
    [field: Bound] public Text OkButtonText { get; } = null!;

    public static TotalValueDialog Create() => UIUtil.CreatePanelUI<TotalValueDialog>("GELM/ItemList/TotalValueDialog", CanvasManager.Layer.Dialog);

    public void SetMessage(string message) => TotalValueText?.Value = message;

    public void OnClickOkButton() => Object.Destroy();

    public override bool OnBackKey()
    {
        OnClickOkButton();
        return true;
    }

    public override void SelectFirstObject() => OkButton.Select();

    protected override void OnCreate()
    {
        TitleText.Value = StringTable.GetStringTable(CommonCaseUI13);
        OkButtonText.Value = StringTable.GetStringTable(CloseUI1);
        OkButton.OnClick.Add(OnClickOkButton);
    }
}
