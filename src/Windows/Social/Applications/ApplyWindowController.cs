using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Asks another player for something, with some words that go along. Each kind of question has a class of its own.</summary>
public abstract class ApplyWindowController : FrameWindowController
{
    string sendText = "";
    bool m_IsApply;

    /// <summary>There is nothing more to ask: the window closes without having asked.</summary>
    protected bool isInVain { get; set; }

    protected int m_PlayerNo { get; private set; }
    protected string m_PlayerName { get; private set; } = "";

    /// <summary>Told in the end whether the question was asked.</summary>
    public Action<bool>? result { get; private set; }

    public override string frameTitle => GetStringTable(title);

    protected virtual TableData title => ProfileUI1;
    protected virtual TableData label => FriendApplyUI3;
    protected virtual TableData button => FriendApplyUI5;

    /// <summary>Says what happens; {0} is the other player.</summary>
    protected abstract TableData question { get; }

    /// <param name="result">Told in the end whether the question was asked.</param>
    /// <param name="playerNo">Who is asked.</param>
    /// <param name="name">What he is called.</param>
    /// <param name="sendText">What he will read; the player writes it himself if it is empty.</param>
    /// <param name="navigation">The windows on which it opens.</param>
    protected static T Create<T>(Action<bool>? result, int playerNo, string name, string sendText, FrameWindowNavigation? navigation)
        where T : ApplyWindowController, new()
    {
        var window = Create<T>(navigation);
        window.result = result;
        window.m_PlayerNo = playerNo;
        window.m_PlayerName = name;
        window.sendText = sendText;
        return window;
    }

    /// <summary>Asks. The callback closes the window, once all is said.</summary>
    protected abstract IEnumerator Apply(string message, Action act);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, "GELM/FriendApply/FriendApplyContent");
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (FriendApplyContentView)info.contentView!;
        page.ConfirmText.Value = GetStringTable(question, Markup.Escape(m_PlayerName));
        page.MessageLabelText.Value = GetStringTable(label);
        page.ApplyButtonText.Value = GetStringTable(button);
        page.InputField.Text = sendText;
        page.InputField.Interactable = sendText.Length == 0;
        page.ApplyButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(ApplyTask(page.CleanText));
        });
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        result?.Invoke(m_IsApply);
    }

    IEnumerator ApplyTask(string message)
    {
        using var busy = taskBlockGroup.Block();
        yield return Apply(message, () =>
        {
            m_IsApply = true;
            busy.Dispose();
            if (this.Exists())
                Close();
        });
        busy.Dispose();
        if (isInVain && this.Exists())
            Close();
    }
}
