using System.Collections;
using static MobBookController;

/// <summary>Lists the monsters of one map, race or element. The other tabs lead back to the book.</summary>
public sealed class MobBookDetailController : FrameWindowController
{
    string title = "";
    Category category;
    List<MonsterElement> monsters = [];
    Action<VEnum> onOther = _ => { };

    public override string frameTitle => title;

    /// <param name="frameTitle">Name of the map, race or element.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    /// <param name="category">Tab from which the window was opened.</param>
    /// <param name="monsters">Monsters to list.</param>
    /// <param name="onOther">Called with the tab when the player chooses another one.</param>
    public static MobBookDetailController Create(string frameTitle, FrameWindowNavigation navi, Category category, List<MonsterElement> monsters, Action<VEnum> onOther)
    {
        var window = Create<MobBookDetailController>(navi);
        window.title = frameTitle;
        window.category = category;
        window.monsters = monsters;
        window.onOther = onOther;
        return window;
    }

    public override void OnStartContent(CategoryInfo info) => ((MobBookDetailContentView)info.contentView!).SetInfo(monsters);

    protected override IEnumerator StartWindow()
    {
        AddTabs(this, tab => tab == category ? "GELM/MobBook/MobBookDetailContentView" : null, other =>
        {
            OnClickBackButton();
            onOther(other);
        });
        SelectCategoryById(category);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield break;
    }
}
