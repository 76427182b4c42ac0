/// <summary>Asks for a character's name. Forbidden characters are removed whenever editing ends.</summary>
public class PlayerNameInputDialog : TextInputDialog
{
    int characterLimit;

    public static PlayerNameInputDialog Create(Action<Result>? resultAction, string title, string message, string placeholderText) =>
        Create(resultAction, title, message, placeholderText, "", defaultEnterText, defaultCancelText);

    public static PlayerNameInputDialog Create(Action<Result>? resultAction, string title, string message, string placeholderText, string preInputText,
        string okButtonText, string cancelButtonText, BackgroundType bgType = BackgroundType.Invisible, CanvasManager.Layer layer = CanvasManager.Layer.Dialog)
    {
        var dialog = Create<PlayerNameInputDialog>("GELM/Dialog/PlayerNameInputDialog", layer, resultAction, title, message, okButtonText, cancelButtonText, bgType);
        dialog.Fill(placeholderText, preInputText);
        return dialog;
    }

    /// <summary>Removes forbidden characters, and cuts the name to its maximum length. A full-width character counts twice.</summary>
    public string CheckName(string inName)
    {
        var name = string.Concat((CommonUtilBase.ReplaceInvalidChars(inName) ?? "").Where(IsAllowed));
        while (UIUtil.ColorTag.IsMatch(name))
            name = UIUtil.ColorTag.Replace(name, "*");
        name = UIUtil.StripSymbols(name, "");
        return EastAsianWidth.Substring(0, characterLimit, name);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        characterLimit = GlobalResources.instance.constData.maxPlayerNameChar;
        inputField.CharacterLimit = characterLimit;
    }

    protected override void RegistEvent()
    {
        // Removes forbidden characters before the base class handles the Return key, so that the player confirms the cleaned name.
        inputField.OnEndEdit.Add(OnEndEdit);
        base.RegistEvent();
    }

    protected override void UnregistEvent()
    {
        base.UnregistEvent();
        inputField.OnEndEdit.Remove(OnEndEdit);
    }

    static bool IsAllowed(char c) => c > ' ' && c is not ('\u3000' or '\uFFFD') && !char.IsSurrogate(c);

    void OnEndEdit(string text) => inputField.Text = CheckName(text);
}
