/*
 * Hosts the page of facilities and leaves its content to a view controller. Create stores the
 * guild's data, StartWindow shows the page, CreateContent attaches the controller and
 * OnStartContent hands it the data.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of the facilities that strengthen all guardians of the guild.</summary>
public sealed class GuildGuardianFacilitySelectController : FrameWindowController
{
    GuildGuardianData data = null!;

    public override string frameTitle => GetStringTable(GuildGuardianUI4);

    public static GuildGuardianFacilitySelectController Create(GuildGuardianData data, FrameWindowNavigation? navigation = null)
    {
        var window = Create<GuildGuardianFacilitySelectController>(navigation);
        window.data = data;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(GuildGuardianFacilitySelectContentView.path);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        // OnStartContent casts the page's controller to this type and uses it without a null
        // check, so it has to be attached here. A null page is passed on unchanged.
        page?.GetOrAddComponent<GuildGuardianFacilitySelectContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => ((GuildGuardianFacilitySelectContentViewController)info.contentViewController!).SetData(data);
}
