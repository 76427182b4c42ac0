using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of guild skills. Master and deputies learn and use them there.</summary>
public sealed class GuildSkillSelectWindowController : GuildDataWindowController
{
    public override string frameTitle => GetStringTable(GuildInfoUI4);

    public static GuildSkillSelectWindowController Create(FrameWindowNavigation? navi, GuildDataController guild) =>
        Create<GuildSkillSelectWindowController>(navi, guild);

    protected override IEnumerator StartWindow()
    {
        ShowPage(GuildSkillContentView.Path, UiWindowNameEnum.GuildInfoExec);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var view = base.CreateContent(info);
        view?.Object.GetOrAdd<GuildSkillSelectContentController>();
        return view;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (GuildSkillSelectContentController)info.contentViewController!;
        page.SetData(guild);
        FollowPoints(page.UpdateSkillContent);
    }
}
