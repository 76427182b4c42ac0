/// <summary>Dialog for writing a chat line and selecting its channel.</summary>
public sealed class ChatInputDialog : YesNoDialogBase<ChatInputDialog.Result>
{
    public sealed record Result(string input, bool result);

    [Bound] InputField _inputField = null!;
    [Bound] DropDown _remarkTypeDropdown = null!;

    List<ChatType> remarkTypes = [];

    static ChatDatas Lines => GameSystem.inst.chatDatas;

    public static ChatInputDialog Create(Action<Result>? resultAction, string title, string placeholderText, string preInputText,
        string okButtonText, string cancelButtonText, int charLimit, ChatType[] chatTypes)
    {
        var dialog = Create<ChatInputDialog>("GELM/Dialog/ChatInputDialog", CanvasManager.Layer.Dialog, resultAction, title, "",
            okButtonText, cancelButtonText, BackgroundType.Invisible);
        dialog._inputField.CharacterLimit = charLimit;
        dialog._inputField.Text = preInputText;
        if (dialog._inputField.Placeholder is Text placeholder)
            placeholder.Value = placeholderText;
        dialog.messageText.Object.Active = false;
        dialog.Init(chatTypes);
        // Puts the cursor into the text field at once, because the player has opened the dialog to write.
        dialog.DoNextFrame(dialog.SelectFirstObject);
        return dialog;
    }

    public override void SelectFirstObject() => _inputField.Activate(selects: false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _remarkTypeDropdown.OnValueChanged.Add(index =>
        {
            // If the player has left the channel's group in the meantime, the dialog closes, so that the line does not go to another
            // channel.
            Lines.remarkType = remarkTypes[index];
            // Puts the cursor back into the text field.
            this.DoNextFrame(SelectFirstObject);
        });
        _inputField.OnEndEdit.Add(OnEndEdit);
        Follow(Lines.onChatRemarkTypeChanged, OnChangeRemarkType);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (!isAnswered)
            GameSystem.inst.remark_window.Keep(_inputField.Text);
    }

    protected override void OnClickYes() => Answer(new Result(_inputField.Text, true));

    protected override void OnClickNo() => Answer(new Result(_inputField.Text, false));

    void Init(ChatType[] permitRemarkTypes)
    {
        remarkTypes = [.. permitRemarkTypes.Where(Lines.remarkTypeDisableChecker.Check)];
        _remarkTypeDropdown.ClearOptions();
        _remarkTypeDropdown.AddOptions(remarkTypes.Select(ChatFilterButton.GetText));
        _remarkTypeDropdown.SetSilently(Math.Max(0, remarkTypes.IndexOf(Lines.remarkType)));
        _remarkTypeDropdown.Object.Active = remarkTypes.Count > 1;
    }

    void OnEndEdit(string text)
    {
        if (EndsWithReturn(_inputField, text))
            OnClickYes();
        // The player has opened the dialog only to write, so the key that ends the writing closes it as well.
        else if (Input.IsHeld(KeyCode.Escape))
            OnClickNo();
    }

    /// <summary>Removes characters that are not allowed. Returns whether the player has pressed Return to send the line.</summary>
    internal static bool EndsWithReturn(InputField field, string text)
    {
        field.SetSilently(UIUtil.StripSymbols(CommonUtilBase.ReplaceInvalidChars(text)) ?? "");
        return Input.IsHeld(KeyCode.Return) || Input.IsHeld(KeyCode.KeypadEnter);
    }

    // The channel changes automatically if the player leaves its group. If the dialog does not offer the new channel, the dialog closes.
    void OnChangeRemarkType(ChatType type)
    {
        if (remarkTypes.IndexOf(type) is >= 0 and var at)
            _remarkTypeDropdown.SetSilently(at);
        else
            Object.Destroy();
    }
}
