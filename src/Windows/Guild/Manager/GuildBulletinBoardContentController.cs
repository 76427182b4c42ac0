using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The bulletin board of the player's guild. All members can write; master and deputies can also delete entries.</summary>
public sealed class GuildBulletinBoardContentController : GuildPageController
{
    const int GUILD_MESSAGE_ROW_COUNT = 50;

    readonly List<GuildMessageElement> messageElements = [];

    GuildBulletinBoardContentView View => Get<GuildBulletinBoardContentView>()!;

    [ModuleInitializer]
    internal static void Register() => GuildManagerWindowController.AddPage(GuildManagerWindowController.Category.BulletinBoard, GuildInfoUI12, "menu-mail",
        () => UIUtil.CreateUI<GuildBulletinBoardContentView>("GELM/GuildWindow/GuildBulletinBoardContentView").Object.GetOrAdd<GuildBulletinBoardContentController>());

    protected override void OnCreate()
    {
        base.OnCreate();
        View.commentButton.OnClick.Add(() => GuildWindowController_BulletinBoardMessage.Create(Navigation));
        View.reloadButton.OnClick.Add(UpdateContent);
    }

    protected override IEnumerator UpdateContentTask()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        Show(messageElements, Guild.IsLeading);
    }

    // A new message moves the others down. The selected "Delete" still belongs to the same message then.
    internal void Show(List<GuildMessageElement> entries, bool isDeleter) =>
        SelectedEntry.Keep<GuildBulletinBoardBar>(Object, bar => bar.guildMessageElement.message_no, () => Fill(entries, isDeleter));

    void Fill(List<GuildMessageElement> entries, bool isDeleter)
    {
        View.ResetBarList();
        View.noneText.Object.Active = entries.Count == 0;
        entries.ForEach(entry => View.CreateBar(entry, isDeleter, bar => StartTask(taskBlockGroup.Alone(() => OnClickDeleteButton(bar)))));
    }

    IEnumerator Load()
    {
        yield return Guild.LoadCommonData();
        messageElements.Clear();
        var isNext = true;
        while (isNext)
        {
            var start = messageElements.Count;
            yield return CommonApi.GuildMessageListStart((entries, hasMore) =>
            {
                messageElements.AddRange(entries);
                isNext = hasMore;
            }, start, GUILD_MESSAGE_ROW_COUNT);
            isNext &= messageElements.Count > start;
        }
    }

    IEnumerator OnClickDeleteButton(GuildBulletinBoardBar bar)
    {
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(Common_Confirm_Title),
            $"{GetStringTable(GuildBulletinBoardUI1)}\n\n{Markup.Escape(bar.guildMessageElement.message ?? "")}").ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Morvik.ServerAPI.GuildMessageDelete(reply => result = reply.result, (short)bar.guildMessageElement.message_no));
        if (result == GAMEAPIRESULT_OK)
        {
            bar.Object.Destroy();
            messageElements.Remove(bar.guildMessageElement);
            View.noneText.Object.Active = messageElements.Count == 0;
        }
        yield return OkDialog.Tell(Common_Confirm_Title, result == GAMEAPIRESULT_OK ? GuildBulletinBoardUI2 : GuildBulletinBoardUI3);
    }
}
