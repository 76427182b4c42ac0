/*
 * Opens the summoning window and hands one data object to its page. StartWindow loads the data
 * before it shows the page, CreateContent attaches the page's controller, and OnStartContent
 * passes the data to it, which draws the rows.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of guardians that the guild can summon. Members collect the items for each together.</summary>
public sealed class GuildGuardianSummonSelectController : FrameWindowController
{
    GuildGuardianSummonSelectData summonData = null!;

    public override string frameTitle => GetStringTable(GuildGuardianUI2);

    public static GuildGuardianSummonSelectController Create(GuildGuardianData data, FrameWindowNavigation? navigation = null)
    {
        var window = Create<GuildGuardianSummonSelectController>(navigation);
        window.summonData = new(data);
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // The page has to wait for this, because the delivered items are an empty array before the
        // first load and each need would show as 0 collected.
        yield return CommonUtilBase.WhileConnecting(summonData.UpdateTask());
        ShowPage(GuildGuardianSummonSelectContentView.path);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page?.GetOrAddComponent<GuildGuardianSummonSelectContentViewController>();
        return page;
    }

    /// <summary>
    /// The cast relies on the component that CreateContent has added.
    /// </summary>
    public override void OnStartContent(CategoryInfo info) => ((GuildGuardianSummonSelectContentViewController)info.contentViewController!).SetData(summonData);
}
