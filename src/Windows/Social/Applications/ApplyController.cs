using System.Collections;
using static FriendManager;
using static StringTable;

namespace GELM;

/// <summary>
/// Base class of the windows in which the player answers a request with yes, no or later. Each kind of request has a class of its own.
/// </summary>
public abstract class ApplyController : FrameWindowController
{
    protected ApplyInfo apply { get; private set; } = null!;

    /// <summary>Whether the request has been answered; false as long as it stays open.</summary>
    protected bool isUpdate { get; set; }

    protected abstract ApplyKind kind { get; }
    protected abstract TableData title { get; }

    public override string frameTitle => GetStringTable(title);

    protected static T Create<T>(ApplyInfo apply, FrameWindowNavigation? navigation) where T : ApplyController, new()
    {
        var window = Create<T>(navigation);
        window.apply = apply;
        return window;
    }

    /// <summary>Loads the data that the page needs.</summary>
    protected virtual IEnumerator Prepare()
    {
        yield break;
    }

    /// <summary>Writes the text of the request onto the page.</summary>
    protected abstract void Fill(ApplyContentView page);

    /// <summary>Sends the answer and shows the result.</summary>
    protected abstract IEnumerator ReplyTask(bool isYes);

    protected void OpenProfile(int playerNo) => ProfileWindowController.Create(playerNo, navi: frameWindowNavigation);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return CommonUtilBase.WhileConnecting(Prepare());
        AddCategory(0, frameTitle, "GELM/ApplyCheck/ApplyContentView");
        SelectCategoryById(0);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (ApplyContentView)info.contentView!;
        page.MessageText.Value = Markup.Escape(apply.message);
        var hasMessage = apply.message.Length > 0;
        page.MessageText.Object.Active = hasMessage;
        page.MessageTitleText.Object.Active = hasMessage;
        page.ProfileButton.OnClick.Add(() => OpenProfile(apply.playerNo));
        page.YesButton.OnClick.Add(() => StartTask(PromptExec(isYes: true)));
        page.NoButton.OnClick.Add(() => StartTask(PromptExec(isYes: false)));
        page.KeepButton.OnClick.Add(Close);
        Fill(page);
    }

    IEnumerator PromptExec(bool isYes)
    {
        UIUtil.Visible(frameWindow, false);
        isUpdate = true;
        yield return ReplyTask(isYes);
        if (isUpdate)
            m_inst!.GetApplyList(kind).Remove(apply);
        UIUtil.Visible(frameWindow, true);
        Close();
    }
}
