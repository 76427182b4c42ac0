/// <summary>
/// Asks a yes-or-no question whose message is made of text blocks. The block handling comes from
/// MultiBlockDialogBase, so the class cannot also derive from YesNoDialogBase and has its own
/// wiring, selection and back-key rules. A change to these rules in one class does not reach the
/// other.
/// </summary>
public class YesNoDialogMultiBlock : MultiBlockDialogBase, IYesNoDialog
{
    [Bound] Text _yesText = null!;
    [Bound] Button _noButton = null!;
    [Bound] Text _noText = null!;

    [field: Bound] public Button yesButton { get; } = null!;

    public bool beginsOnNo { get; set; }

    public static YesNoDialogMultiBlock Create(Action<bool>? resultAction, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, bgType);

    /// <summary>
    /// Reads the same table entries as the defaults in YesNoDialogBase, which are protected there
    /// and out of reach here.
    /// </summary>
    public static YesNoDialogMultiBlock Create(Action<bool>? resultAction, string title, string message, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message,
            StringTable.GetStringTable(StringTable.TableData.YesNoUI1), StringTable.GetStringTable(StringTable.TableData.YesNoUI2), bgType);

    public static YesNoDialogMultiBlock Create(Action<bool>? resultAction, string title, string message, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = UIUtil.CreatePanelUI<YesNoDialogMultiBlock>("GELM/Dialog/YesNoDialogMultiBlock", layer);
        dialog.titleText.Value = title;
        dialog._yesText.Value = yesText;
        dialog._noText.Value = noText;
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(bgType);
        // The message becomes a block here instead of going into a bound text.
        dialog.CreateTextBlock(message);
        return dialog;
    }

    public override void SelectFirstObject() => (beginsOnNo ? _noButton : yesButton).Select();

    public override void SelectCancelObject() => _noButton.Select();

    /// <summary>
    /// The No button, the background and the back key all end in OnClickNo, so one override covers
    /// them.
    /// </summary>
    protected override void RegistEvent()
    {
        Wire(yesButton, OnClickYes);
        Wire(_noButton, OnClickNo);
        Wire(backgroundButton, OnClickNo);
    }

    protected override void OnBack() => OnClickNo();

    protected virtual void OnClickYes() => Answer(true);

    protected virtual void OnClickNo() => Answer(false);
}
