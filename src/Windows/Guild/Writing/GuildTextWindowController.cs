using System.Collections;
using static ServerApiResult;
using static StringTable;

namespace GELM;

/// <summary>Base class of windows in which players write a text for their guild. Each kind of text has a class of its own.</summary>
public abstract class GuildTextWindowController : FrameWindowController
{
    const string SendKey = "GuildTextWindowController::Send";

    /// <summary>Drafts by character, window and original text. They are kept no matter how the window was closed.</summary>
    static readonly Dictionary<(int, Type, string), string> Unsent = [];

    /// <summary>Original text, which the player edits.</summary>
    protected string text { private get; set; } = "";

    protected abstract TableData title { get; }
    protected abstract TableData desc { get; }
    protected abstract TableData button { get; }
    protected abstract int MsgMaxCount { get; }

    /// <summary>Path of the page, which needs at least the parts of a <see cref="GuildMessageContentView"/>.</summary>
    protected virtual string pagePath => GuildMessageContentView.Path;

    /// <summary>Whether an empty text can be sent, to delete the former one.</summary>
    protected virtual bool canBeEmpty => false;

    public override string frameTitle => GetStringTable(title);

    /// <summary>Asks for confirmation before a text is sent that cannot be withdrawn.</summary>
    protected virtual IEnumerator Ask(Action<bool> answer)
    {
        answer(true);
        yield break;
    }

    /// <summary>Confirms that the text was sent, if the player would not notice otherwise.</summary>
    protected virtual IEnumerator? Confirm() => null;

    protected abstract TaskHandle Send(Action<ServerApiResult> dst, string message);

    (int, Type, string) Key => (PlayerController.inst?.playerNo ?? 0, GetType(), text);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, pagePath);
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (GuildMessageContentView)info.contentView!;
        var field = page.messegeField.inputField;
        page.descLabel.Value = GetStringTable(desc, MsgMaxCount);
        page.sendButtonText.Value = GetStringTable(button);
        page.sendButton.OnClick.Add(() => StartTask(Send(field)));
        field.CharacterLimit = MsgMaxCount;
        page.messegeField.SetText(Unsent.GetValueOrDefault(Key, text));
        field.OnValueChanged.Add(words =>
        {
            // An empty input field deletes the draft, so that the original text is shown next time.
            if (words.Length > 0)
                Unsent[Key] = words;
            else
                Unsent.Remove(Key);
            CheckButton();
        });
        CheckButton();

        void CheckButton() => page.sendButton.Interactable = canBeEmpty || !string.IsNullOrWhiteSpace(field.Text);
    }

    // Sends the text. If that fails, it stays in the input field, so that the player can try again.
    IEnumerator Send(FixedInputField field)
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block(SendKey))
        {
            yield return Ask(answer => isSure = answer);
            if (!isSure)
                yield break;
            yield return CommonUtilBase.WhileConnecting(Send(Take, CommonUtilBase.ReplaceUserInputText(field.Text, permitNewLine: true)));
            if (result != GAMEAPIRESULT_OK)
                yield return OkDialog.Create(null, frameTitle, result == GAMEAPIRESULT_PARTY_PERMISSION_ERROR ? GuildLeadersOnly : SystemUI1);
            else
                yield return Confirm();
        }
        if (result == GAMEAPIRESULT_OK)
            Close();

        // Receives the server's answer, even if the window has been closed by then.
        void Take(ServerApiResult answer)
        {
            result = answer;
            if (answer == GAMEAPIRESULT_OK)
                Unsent.Remove(Key);
        }
    }
}
