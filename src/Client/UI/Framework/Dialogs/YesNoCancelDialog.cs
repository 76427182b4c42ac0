/// <summary>
/// Asks a question with three answers and reports the chosen one as a Result. The public Create
/// overloads fill in what the caller left out and end in the generic Create, which builds the panel
/// and stores the handler. RegistEvent leads each button to its OnClick method, which passes its
/// value to Answer.
/// </summary>
public class YesNoCancelDialog : TextDialogBase<YesNoCancelDialog.Result>
{
    /// <summary>
    /// Yes has the value 0 and is therefore the starting value of firstResult: unless the caller
    /// sets that property, the Yes button is selected first. Reordering the values would change
    /// this.
    /// </summary>
    public enum Result { Yes, No, Cancel }

    [Bound] Button _yesButton = null!;
    [Bound] Text _yesText = null!;
    [Bound] Button _noButton = null!;
    [Bound] Text _noText = null!;
    [Bound] Button _cancelButton = null!;
    [Bound] Text _cancelText = null!;
    /// <summary>
    /// Used for the back key only. With No here, the back key answers No, while a click on the
    /// background still answers Cancel.
    /// </summary>
    Result defaultResult;

    protected static string defaultYesText => StringTable.GetStringTable(StringTable.TableData.YesNoUI1);
    protected static string defaultNoText => StringTable.GetStringTable(StringTable.TableData.YesNoUI2);
    protected static string defaultCancelText => StringTable.GetStringTable(StringTable.TableData.CancelUI1);

    public static YesNoCancelDialog Create(Action<Result>? resultAction, string message,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, defaultResult, bgType);

    public static YesNoCancelDialog Create(Action<Result>? resultAction, string title, string message,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, defaultYesText, defaultNoText, defaultCancelText, defaultResult, bgType);

    public static YesNoCancelDialog Create(Action<Result>? resultAction, string title, string message, string yesText, string noText, string cancelText,
        Result defaultResult = Result.Cancel, BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog) =>
        Create<YesNoCancelDialog>("GELM/Dialog/YesNoCancelDialog", resultAction, title, message, yesText, noText, cancelText, defaultResult, bgType, layer);

    /// <summary>
    /// Lets a derived dialog use its own panel path. The handler and defaultResult are set only
    /// after CreatePanelUI returns, so code that runs during creation must not rely on them.
    /// </summary>
    protected static T Create<T>(string path, Action<Result>? resultAction, string title, string message, string yesText, string noText, string cancelText,
        Result defaultResult, BackgroundType bgType, CanvasManager.Layer layer) where T : YesNoCancelDialog
    {
        var dialog = UIUtil.CreatePanelUI<T>(path, layer);
        dialog.titleText.Value = title;
        dialog.messageText.Value = message;
        dialog._yesText.Value = yesText;
        dialog._noText.Value = noText;
        dialog._cancelText.Value = cancelText;
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(bgType);
        dialog.defaultResult = defaultResult;
        return dialog;
    }

    /// <summary>
    /// A value outside the enum also leads to the Cancel button instead of an exception.
    /// </summary>
    public Button ButtonOf(Result answer) => answer switch { Result.Yes => _yesButton, Result.No => _noButton, _ => _cancelButton };

    /// <summary>Answer whose button is selected first when the player uses keys or a pad.</summary>
    public Result firstResult { get; set; }

    public override void SelectFirstObject() => ButtonOf(firstResult).Select();

    public override void SelectCancelObject() => _cancelButton.Select();

    /// <summary>
    /// The background shares OnClickCancel with the Cancel button, so an override of that method
    /// changes both.
    /// </summary>
    protected override void RegistEvent()
    {
        Wire(_yesButton, OnClickYes);
        Wire(_noButton, OnClickNo);
        Wire(_cancelButton, OnClickCancel);
        Wire(backgroundButton, OnClickCancel);
    }

    // The back key gives the default answer that the caller has set.
    protected override void OnBack() => Answer(defaultResult);

    protected virtual void OnClickYes() => Answer(Result.Yes);

    protected virtual void OnClickNo() => Answer(Result.No);

    protected virtual void OnClickCancel() => Answer(Result.Cancel);
}
