using System.Collections;
using static MailMenuWindow;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Base class of the pages for writing a letter, which can be sent or saved for later. Letters that cannot be sent are saved as well.
/// </summary>
public abstract class MailCreateContentController : Component
{
    const int MostInQuote = 500;

    /// <summary>Unfinished letters by character and page. They are kept until the game ends, even after another login.</summary>
    static readonly Dictionary<(int, Type, long, string?, string?), UnfinishedLetter> Unfinished = [];

    (string title, string message) begin;
    bool isDone;
    LetterOnItsWay? sent;

    protected MailCreateContentView view { get; private set; } = null!;
    protected FrameWindowController frameWindow { get; private set; } = null!;

    /// <summary>The letter to answer, or the draft to continue; null for a new letter.</summary>
    protected MailInfo? mailInfo { get; private set; }

    /// <summary>Group under which the letter is saved.</summary>
    protected abstract MailGroup draftGroup { get; }
    protected abstract bool isAttachmentMail { get; }
    protected abstract bool hasReceiver { get; }

    // Drafts are identified by their text, because their ID is only a position in the list and may change.
    (int, Type, long, string?, string?) Key =>
        (PlayerController.inst?.playerNo ?? 0, GetType(), mailInfo is { is_conserve: false } mail ? mail.mail_no : 0, mailInfo?.title, mailInfo?.messsage);

    public static void Begin<T>(FrameWindowController window, MailCreateContentView page, MailInfo? mail = null) where T : MailCreateContentController, new()
    {
        var own = page.Object.Add<T>();
        own.frameWindow = window;
        own.view = page;
        own.mailInfo = mail;
        page.titleInput.Text = mail?.title ?? "";
        page.messageInput.SetText(mail is { is_conserve: false } answered ? ReplyTextSetting(answered.messsage) : mail?.messsage ?? "");
        page.sendButton.OnClick.Add(() => own.StartOnce(own.SendTask));
        page.messageDeleteButton.OnClick.Add(() => own.StartOnce(own.ResetTask));
        page.saveButton.OnClick.Add(() => own.StartOnce(own.SaveTask));
        own.OnStartContent();
        own.begin = (page.title, page.message);
        if (!Unfinished.TryGetValue(own.Key, out var letter))
            return;
        page.titleInput.Text = letter.Title;
        page.messageInput.SetText(letter.Message);
        own.GoOn(letter);
    }

    /// <summary>Quotes a letter for the answer. Each line is marked, and long letters are cut after a whole line.</summary>
    public static string ReplyTextSetting(string? in_text)
    {
        if (string.IsNullOrEmpty(in_text))
            return "";
        var quote = $"\n>{in_text.Replace("\n", "\n>")}";
        if (quote.Length > MostInQuote)
            quote = quote[..(quote.LastIndexOf('\n', MostInQuote) is > 0 and var end ? end : MostInQuote)];
        return quote;
    }

    protected abstract void OnStartContent();

    /// <summary>Stores the receivers and the item in the unfinished letter.</summary>
    protected abstract void Keep(UnfinishedLetter letter);

    protected abstract void GoOn(UnfinishedLetter letter);

    protected override void OnDestroy()
    {
        // A lost connection can close the page before the server has answered. A coroutine outside of the page then finds out whether the
        // letter was sent.
        if (sent is { Result: null })
            CoroutineManager.Shared.StartTask(sent.LookForIt());
        if (isDone)
            return;
        Unfinished.Remove(Key);
        if ((view.title, view.message) == begin)
            return;
        var letter = Unfinished[Key] = new(view.title, view.message);
        Keep(letter);
    }

    /// <summary>The reason why the letter cannot be sent yet; null if it can.</summary>
    protected virtual string? WhyNot() => hasReceiver ? null : GetStringTable(MailMakeUI19);

    protected abstract IEnumerator Send(Action<ServerApiResult> dst, string title, string message);

    /// <summary>Text for a refusal by the server.</summary>
    protected virtual string Refusal(ServerApiResult result) => GetStringTable(result == GAMEAPIRESULT_TOO_MANY_AMOUNT ? MailMakeUI29 : MailMakeUI15);

    /// <summary>Starts a coroutine, unless another one is still running. The window cannot be left until it has ended.</summary>
    protected void StartOnce(Func<IEnumerator> task)
    {
        StartTask(frameWindow.taskBlockGroup.Alone(task));
    }

    /// <summary>Lets the player choose friends. The list is empty if the player cancels.</summary>
    protected IEnumerator ChooseFriends(int most, Action<List<PlayerListData>> dst)
    {
        List<PlayerListData> chosen = [];
        yield return CommonUtilBase.WhileConnecting(GameSystem.inst.friendDatas.Update(forceUpdate: false));
        var picker = PlayerSelectWindowController.Create(most, frameWindow.frameWindowNavigation);
        picker.resultFunc = players => chosen = players;
        while (picker.Exists())
            yield return null;
        dst(chosen);
    }

    IEnumerator SendTask()
    {
        if (WhyNot() is { } reason)
        {
            yield return OkDialog.Create(null, GetStringTable(MailMakeUI14), reason);
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MailMakeUI2), GetStringTable(MailMakeUI11));
        if (!isMeant)
            yield break;
        // The new attempt replaces the saved letter that could not be sent before.
        if (mailInfo is { is_failed: true } before)
            DeleteConserveMail(ConserveType.Failed, (int)before.mail_no);
        sent = new(view.title, view.message, draftGroup, isAttachmentMail);
        Forget();
        yield return CommonUtilBase.WhileConnecting(Send(sent));
        if (sent.Result == GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(MailMakeUI12, MailMakeUI13);
        else
            yield return OkDialog.Create(null, GetStringTable(MailMakeUI14), Refusal(sent.Result ?? GAMEAPIRESULT_FAIL));
        Leave();
    }

    IEnumerator Send(LetterOnItsWay letter)
    {
        yield return Send(letter.Take, letter.TitleToSend, view.message);
        yield return letter.LookForIt();
    }

    IEnumerator SaveTask()
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MailMakeUI4), GetStringTable(MailMakeUI16));
        if (!isMeant)
            yield break;
        var isKept = SetConserveMail(ConserveType.Conserve, view.title, view.message, draftGroup, isAttachmentMail);
        yield return OkDialog.Tell(isKept ? MailMakeUI17 : MailMakeUI21, isKept ? MailMakeUI18 : MailMakeUI22);
        if (isKept)
            Leave();
    }

    IEnumerator ResetTask()
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(MailMakeUI3), GetStringTable(MailMakeUI25)).ForGood();
        if (isMeant)
            view.messageInput.SetText("");
    }

    void Forget()
    {
        isDone = true;
        Unfinished.Remove(Key);
    }

    void Leave()
    {
        Forget();
        frameWindow.taskBlockGroup.ClearBlock();
        frameWindow.Close();
    }
}
