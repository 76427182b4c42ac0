using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows what the guild can learn. Master and deputies learn it there, and switch it on.</summary>
public sealed class GuildSkillSelectWindowController : FrameWindowController
{
    GuildDataController _dataController = null!;

    public override string frameTitle => GetStringTable(GuildInfoUI4);

    public static GuildSkillSelectWindowController Create(FrameWindowNavigation? navi, GuildDataController dataController)
    {
        var window = Create<GuildSkillSelectWindowController>(navi);
        window._dataController = dataController;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, GuildSkillContentView.Path, UiWindowNameEnum.GuildInfoExec);
        SelectCategoryById(0);
        yield break;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var view = base.CreateContent(info);
        view?.Object.GetOrAdd<GuildSkillSelectContentController>();
        return view;
    }

    public override void OnStartContent(CategoryInfo info) => ((GuildSkillSelectContentController)info.contentViewController!).SetData(_dataController);
}
