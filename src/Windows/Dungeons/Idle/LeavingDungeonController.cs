/*
 * Registers the idle run window for NPCs of the type LeavingSystem and connects its page with the
 * data. StartWindow creates the data before it shows the page, CreateContent adds the page's
 * controller, and OnStartContent hands over the data, which starts the loading. OnStartContent
 * relies on this order, as it checks neither for null.
 */
using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>The window of idle runs: a helper goes into a dungeon in the player's place and brings back the rewards.</summary>
public sealed class LeavingDungeonController : FrameWindowController
{
    LeavingDungeonData? data;

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.LeavingDungeonUI18);

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.LeavingSystem, _ => Create().Object);

    public static LeavingDungeonController Create() => Create<LeavingDungeonController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        data = LeavingDungeonData.Create(Object);
        ShowPage(LeavingDungeonContentView.Path, UiWindowNameEnum.LeavingDungeon);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        // GetOrAdd keeps a page that already has the controller from getting a second one.
        page?.Object.GetOrAdd<LeavingDungeonContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => info.contentView!.Get<LeavingDungeonContentViewController>()!.SetData(data!);
}
