public class TextInputDialog : YesNoDialogBase<TextInputDialog.Result>
{
    /// <summary>The text is told on a refusal too.</summary>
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

    // On a touch screen the keyboard would cover the dialog before it is read, and a pad only agrees to what it is offered.
    public override void SelectFirstObject()
    {
        if (CommonUtilBase.IsTouchDevice || PadInput.inst.isPadUsed && inputField.Text.Length > 0)
            base.SelectFirstObject();
        else
            inputField.Select();
    }

    // With a keyboard one can type at once.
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

    // Return says yes to what was written; to nothing at all it only points at the button.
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
