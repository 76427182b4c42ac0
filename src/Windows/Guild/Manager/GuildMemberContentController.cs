using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page with the members of the player's guild.</summary>
public sealed class GuildMemberContentController : GuildPageController
{
    GuildMemberList Members => GuildMemberList.Of(Get<GuildMemberContentView>()!);

    [ModuleInitializer]
    internal static void Register() => GuildManagerWindowController.AddPage(GuildManagerWindowController.Category.Member, GuildMemberInfoUI7, "menu-friends",
        () => UIUtil.CreateUI<GuildMemberContentView>(GuildMemberContentView.Path).Object.GetOrAdd<GuildMemberContentController>());

    protected override IEnumerator UpdateContentTask()
    {
        yield return CommonUtilBase.WhileConnecting(Guild.LoadCommonData());
        Members.openProfile = no => ProfileWindowController.Create(no, navi: Navigation);
        Members.Show(Guild.Info, Guild.Members);
    }
}
