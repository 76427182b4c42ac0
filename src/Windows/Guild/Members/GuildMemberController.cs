/*
 * Loads a guild's data once and shows its members on a single page, leaving order and rows to
 * GuildMemberList. StartWindow stores the reply in the fields, and OnStartContent later passes
 * them to the list.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>A window that only lists the members of a guild.</summary>
public sealed class GuildMemberController : FrameWindowController
{
    int guildNo;
    GuildInfo guildInfo;
    GuildMemberInfo[] memberInfos = [];

    public override string frameTitle => GetStringTable(GuildMemberInfoUI1);

    public static GuildMemberController Create(int guildNo, FrameWindowNavigation? navi = null)
    {
        var window = Create<GuildMemberController>(navi);
        window.guildNo = guildNo;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        // Must finish before the category is selected, because OnStartContent reads both fields.
        // Otherwise the list would get an empty array and a default GuildInfo.
        yield return CommonApi.GetGuildInfoStartWithTrap((info, members) => (guildInfo, memberInfos) = (info, members), guildNo, true, true, true);
        AddCategory(0, "", GuildMemberContentView.Path);
        SelectCategoryById(0);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var members = GuildMemberList.Of((GuildMemberContentView)info.contentView!);
        // Set before Show, so that rows already have a target when clicked.
        members.openProfile = no => ProfileWindowController.Create(no, navi: frameWindowNavigation);
        members.Show(guildInfo, memberInfos);
    }
}
