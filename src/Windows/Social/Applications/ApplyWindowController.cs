using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Base class of the windows in which the player sends a request with a message to another player. Each kind of request has a class of its
/// own.
/// </summary>
public abstract class ApplyWindowController : FrameWindowController
{
    string sendText = "";
    bool m_IsApply;

    /// <summary>Whether the request has become pointless. The window then closes without sending it.</summary>
    protected bool isInVain { get; set; }

    protected int m_PlayerNo { get; private set; }
    protected string m_PlayerName { get; private set; } = "";

    /// <summary>Called when the window closes, with whether the request was sent.</summary>
    public Action<bool>? result { get; private set; }

    public override string frameTitle => GetStringTable(title);

    protected virtual TableData title => ProfileUI1;
    protected virtual TableData label => FriendApplyUI3;
    protected virtual TableData button => FriendApplyUI5;

    /// <summary>Text that explains the request; {0} stands for the other player's name.</summary>
    protected abstract TableData question { get; }

    /// <param name="result">Called when the window closes, with whether the request was sent.</param>
    /// <param name="playerNo">ID of the other player.</param>
    /// <param name="name">Name of the other player.</param>
    /// <param name="sendText">Fixed message of the request; if empty, the player writes one.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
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

    /// <summary>Sends the request. The callback closes the window after the result has been shown.</summary>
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
