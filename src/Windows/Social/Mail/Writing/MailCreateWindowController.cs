using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>A window for writing a single letter: an answer, or a draft that the player continues.</summary>
public abstract class MailCreateWindowController : FrameWindowController
{
    protected MailInfo mail { get; private set; }

    /// <summary>Opens an answer. Letters from friends are answered to their writer, those of a guild or alliance to all members.</summary>
    public static MailCreateWindowController CreateReply(MailInfo replyMail, FrameWindowNavigation? navi) => replyMail.group == MailGroup.Friend
        ? Create<AttachMailCreateWindowController>(replyMail, navi) : Create<GroupMailCreateWindowController>(replyMail, navi);

    public static MailCreateWindowController CreateDraft(MailInfo draftMail, FrameWindowNavigation? navi) => Create<GroupMailCreateWindowController>(draftMail, navi);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, MailCreateContentView.Path, UiWindowNameEnum.MailMenuWindow);
        SelectCategoryById(0);
        yield break;
    }

    static T Create<T>(MailInfo mail, FrameWindowNavigation? navi) where T : MailCreateWindowController, new()
    {
        var window = Create<T>(navi);
        window.mail = mail;
        return window;
    }
}

public sealed class AttachMailCreateWindowController : MailCreateWindowController
{
    public override string frameTitle => StringTable.GetStringTable(MailMenuUI19);

    public override void OnStartContent(CategoryInfo info) =>
        MailCreateContentController.Begin<AttachMailCreateContentController>(this, (MailCreateContentView)info.contentView!, mail);
}

public sealed class GroupMailCreateWindowController : MailCreateWindowController
{
    public override string frameTitle => StringTable.GetStringTable(MailMenuUI4);

    public override void OnStartContent(CategoryInfo info) =>
        MailCreateContentController.Begin<GroupMailCreateContentController>(this, (MailCreateContentView)info.contentView!, mail);
}
