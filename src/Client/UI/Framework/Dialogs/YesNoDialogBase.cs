/// <summary>Base class for dialogs that ask a yes-or-no question. A click on the background and the back key mean "No".</summary>
public abstract class YesNoDialogBase<T> : TextDialogBase<T>, IYesNoDialog
{
    [Bound] Text _yesText = null!;
    [Bound] Text _noText = null!;

    [field: Bound] public Button yesButton { get; } = null!;
    [field: Bound] public Button noButton { get; } = null!;

    protected static string defaultYesText => StringTable.GetStringTable(StringTable.TableData.YesNoUI1);
    protected static string defaultNoText => StringTable.GetStringTable(StringTable.TableData.YesNoUI2);
    protected static string defaultEnterText => StringTable.GetStringTable(StringTable.TableData.EnterUI1);
    protected static string defaultCancelText => StringTable.GetStringTable(StringTable.TableData.CancelUI1);

    /// <summary>
    /// Read when SelectFirstObject runs, so a later change does not move the selection by itself.
    /// </summary>
    public bool beginsOnNo { get; set; }

    public override void SelectFirstObject() => (beginsOnNo ? noButton : yesButton).Select();

    public override void SelectCancelObject() => noButton.Select();

    /// <summary>
    /// T is the type of the answer, TDialog the dialog to build. Derived classes pass the path of
    /// their own panel.
    /// </summary>
    protected static TDialog Create<TDialog>(string path, CanvasManager.Layer layer, Action<T>? resultAction, string title, string message,
        string yesText, string noText, BackgroundType bgType) where TDialog : YesNoDialogBase<T>
    {
        var dialog = UIUtil.CreatePanelUI<TDialog>(path, layer);
        dialog.titleText.Value = title;
        dialog.messageText.Value = message;
        dialog._yesText.Value = yesText;
        dialog._noText.Value = noText;
        dialog.resultAction = resultAction;
        dialog.SetBackgroundType(bgType);
        return dialog;
    }

    protected override void RegistEvent()
    {
        Wire(yesButton, () =>
        {
            OnClickYes();
            // Must come after OnClickYes, which may answer the question and whose handler may
            // destroy the dialog. AnswerDim follows the dialog only if it still exists, has been
            // answered and has a visible background; an image with alpha 0 does not count.
            if (isAnswered && this.Exists() && backgroundButton.Object.ActiveInHierarchy && backgroundButton.Get<Image>() is { Alpha: > 0 })
                AnswerDim.Follow(Object);
        });
        Wire(noButton, OnClickNo);
        Wire(backgroundButton, OnClickNo);
    }

    /// <summary>
    /// Takes the way of the No button, so an override of OnClickNo covers the back key too.
    /// </summary>
    protected override void OnBack() => OnClickNo();

    /// <summary>
    /// An override should call Answer before it returns if AnswerDim is to follow, because
    /// isAnswered is checked right afterwards.
    /// </summary>
    protected abstract void OnClickYes();

    protected abstract void OnClickNo();
}
