using System.Collections;
using static MobBookController;

/// <summary>Shows the monsters of a field, a race or an element. The other tabs lead back to the book.</summary>
public sealed class MobBookDetailController : FrameWindowController
{
    string title = "";
    Category category;
    List<MonsterElement> monsters = [];
    Action<VEnum> onOther = _ => { };

    public override string frameTitle => title;

    /// <param name="frameTitle">What the monsters have in common.</param>
    /// <param name="navi">The windows on which it opens.</param>
    /// <param name="category">The tab from which it was opened.</param>
    /// <param name="monsters">The monsters.</param>
    /// <param name="onOther">Takes another tab when the player chose one.</param>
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
