/// <summary>A yes-or-no question with a help button. The button is shown only if there is a help book for the question.</summary>
public class YesNoDialogWithHelpBook : YesNoDialog
{
    [Bound] Button _helpBookButton = null!;
    /// <summary>
    /// Null if Find has no help book for the given value. The help button is hidden then, which is
    /// why OnClickHelpBook uses the field without a check.
    /// </summary>
    HelpBookElement? _helpBookElement;

    public static YesNoDialogWithHelpBook Create(Action<bool>? resultAction, string message, UiWindowNameEnum helpBook, BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, "", message, helpBook, bgType);

    public static YesNoDialogWithHelpBook Create(Action<bool>? resultAction, string title, string message, UiWindowNameEnum helpBook,
        BackgroundType bgType = BackgroundType.Tint) =>
        Create(resultAction, title, message, helpBook, defaultYesText, defaultNoText, bgType);

    public static YesNoDialogWithHelpBook Create(Action<bool>? resultAction, string title, string message, UiWindowNameEnum helpBook, string yesText, string noText,
        BackgroundType bgType = BackgroundType.Tint, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<YesNoDialogWithHelpBook>("GELM/Dialog/YesNoDialogWithHelpBook", layer, resultAction, title, message, yesText, noText, bgType);
        // The button is bound to the panel, so its visibility can be set only after the panel is
        // built.
        dialog.SetHelpBookElement(helpBook);
        return dialog;
    }

    protected override void RegistEvent()
    {
        // Wires Yes, No and the background; without this call only the help button would react.
        base.RegistEvent();
        Wire(_helpBookButton, OnClickHelpBook);
    }

    void SetHelpBookElement(UiWindowNameEnum helpBook)
    {
        _helpBookElement = GlobalResources.instance.helpBookData.Find(helpBook);
        _helpBookButton.Object.Active = _helpBookElement is not null;
    }

    // Hides the dialog while the player reads the help.
    void OnClickHelpBook()
    {
        Object.Active = false;
        // The dialog is only inactive, not answered, so the question is still waiting when the
        // callback shows it again. Nothing else in this class turns it back on.
        HelpContentExec.Create(_ => Object.Active = true, _helpBookElement!);
    }
}
