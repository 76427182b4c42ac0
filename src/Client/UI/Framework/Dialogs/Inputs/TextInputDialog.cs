public class TextInputDialog : YesNoDialogBase<TextInputDialog.Result>
{
    /// <summary>The entered text, and whether the player confirmed it. The text is also returned after a refusal.</summary>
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

    // The text field is not selected first with a touch screen, whose keyboard would cover the dialog, or with a pad if there is a
    // suggested text, which is usually just confirmed.
    public override void SelectFirstObject()
    {
        if (CommonUtilBase.IsTouchDevice || PadInput.inst.isPadUsed && inputField.Text.Length > 0)
            base.SelectFirstObject();
        else
            inputField.Select();
    }

    // With a keyboard, the player can type as soon as the dialog opens.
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

    // Return confirms the dialog if there is text. If the field is empty, Return only selects the button.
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
