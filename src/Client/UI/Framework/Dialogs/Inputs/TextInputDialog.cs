public class TextInputDialog : YesNoDialogBase<TextInputDialog.Result>
{
    /// <summary>The entered text, and whether the player has confirmed it. The text is also returned if the player has cancelled.</summary>
    public sealed record Result(string input, bool result);

    [field: Bound] protected InputField inputField { get; } = null!;

    public static TextInputDialog Create(Action<Result>? resultAction, string title, string message, string placeholderText, int charLimit = 0) =>
        Create(resultAction, title, message, placeholderText, "", defaultEnterText, defaultCancelText, charLimit);

    public static TextInputDialog Create(Action<Result>? resultAction, string title, string message, string placeholderText, string preInputText,
        string okButtonText, string cancelButtonText, int charLimit = 0, ContentType contentType = ContentType.Standard,
        BackgroundType bgType = BackgroundType.Invisible, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<TextInputDialog>("GELM/Dialog/TextInputDialog", layer, resultAction, title, message, okButtonText, cancelButtonText, bgType);
        dialog.inputField.CharacterLimit = charLimit;
        dialog.inputField.ContentType = contentType;
        dialog.Fill(placeholderText, preInputText);
        return dialog;
    }

    // Selects the text field or a button. With a touch screen, a button is selected, because the on-screen keyboard would cover the dialog.
    // With a pad, a button is selected if there is a suggested text, which players usually just confirm.
    public override void SelectFirstObject()
    {
        if (CommonUtilBase.IsTouchDevice || PadInput.inst.isPadUsed && inputField.Text.Length > 0)
            base.SelectFirstObject();
        else
            inputField.Select();
    }

    // Starts editing at once if there is a keyboard, so that the player can type as soon as the dialog opens.
    protected override void OnStart()
    {
        if (!CommonUtilBase.IsTouchDevice && !PadInput.inst.isPadUsed)
            inputField.Activate();
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        inputField.OnEndEdit.Add(SayYes);
    }

    protected override void UnregistEvent()
    {
        base.UnregistEvent();
        inputField.OnEndEdit.Remove(SayYes);
    }

    protected void Fill(string placeholderText, string preInputText)
    {
        if (inputField.Placeholder is Text placeholder)
            placeholder.Value = placeholderText;
        inputField.Text = preInputText;
    }

    protected override void OnClickYes() => Answer(new Result(inputField.Text, true));

    protected override void OnClickNo() => Answer(new Result(inputField.Text, false));

    // Confirms the dialog when the player presses Return. If the text field is empty, only the button is selected.
    void SayYes(string text)
    {
        if (!Input.WentDown(KeyCode.Return) && !Input.WentDown(KeyCode.KeypadEnter))
            return;
        if (inputField.Text.Length > 0 && yesButton.IsInteractable)
            OnClickYes();
        else
            base.SelectFirstObject();
    }
}
