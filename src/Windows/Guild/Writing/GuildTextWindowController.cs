using System.Collections;
using static ServerApiResult;
using static StringTable;

namespace GELM;

/// <summary>Takes some words for the own guild. Each place on which they can stand has a class of its own.</summary>
public abstract class GuildTextWindowController : FrameWindowController
{
    const string SendKey = "GuildTextWindowController::Send";

    /// <summary>What was not sent yet, by the writer, the window and what stood there before. It is there again, whatever has closed the window.</summary>
    static readonly Dictionary<(int, Type, string), string> Unsent = [];

    /// <summary>What stands there now, to begin with.</summary>
    protected string text { private get; set; } = "";

    protected abstract TableData title { get; }
    protected abstract TableData desc { get; }
    protected abstract TableData button { get; }
    protected abstract int MsgMaxCount { get; }

    /// <summary>The page, which has at least the parts of a <see cref="GuildMessageContentView"/>.</summary>
    protected virtual string pagePath => GuildMessageContentView.Path;

    /// <summary>Whether nothing at all can stand there, too.</summary>
    protected virtual bool canBeEmpty => false;

    public override string frameTitle => GetStringTable(title);

    /// <summary>Asks once more before it is sent, where that cannot be taken back.</summary>
    protected virtual IEnumerator Ask(Action<bool> answer)
    {
        answer(true);
        yield break;
    }

    /// <summary>Says that it has arrived, where the player would not see that by himself.</summary>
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
            // An emptied field begins anew.
            if (words.Length > 0)
                Unsent[Key] = words;
            else
                Unsent.Remove(Key);
            CheckButton();
        });
        CheckButton();

        void CheckButton() => page.sendButton.Interactable = canBeEmpty || !string.IsNullOrWhiteSpace(field.Text);
    }

    // Words that did not arrive stay, so that they can be sent again.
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

        // The window may be closed by now.
        void Take(ServerApiResult answer)
        {
            result = answer;
            if (answer == GAMEAPIRESULT_OK)
                Unsent.Remove(Key);
        }
    }
}
