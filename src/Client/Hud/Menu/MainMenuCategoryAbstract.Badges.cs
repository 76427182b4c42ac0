/*
 * Keeps two lists in step: one badge for each marked entry, and one for each category that has
 * such an entry. Adding an entry creates the category's badge if it is the first there, and
 * deleting the last one destroys it.
 */
namespace GELM;

// Badges on categories. A category has a badge as long as one of its entries has one.
public partial class MainMenuCategoryAbstract
{
    /// <summary>
    /// Holds at most one badge per category, and only while memberNotifyIconList has an entry of
    /// that category.
    /// </summary>
    readonly List<(Categoty.Type category, SceneObject badge)> categoryNotifyIconList = [];
    readonly List<(Categoty.Type category, MainMenuExec.UIManagerKind menu, SceneObject badge)> memberNotifyIconList = [];

    public void AddCategoryNotifyIcon(Categoty.Type categoryType, MainMenuExec.UIManagerKind menuType)
    {
        // Does nothing if the entry is already marked, or if the category or its button is not
        // found. Array.Find returns a default struct for no match, which the test for None
        // rejects.
        if (memberNotifyIconList.Exists(entry => entry.category == categoryType && entry.menu == menuType)
            || Array.Find(_menuCategories, category => category.type == categoryType) is not { type: not Categoty.Type.None } category
            || category.contentPanel.GetAllBelow<MainMenuButton>().Find(button => button.menuType == menuType) is not { } button)
            return;
        memberNotifyIconList.Add((categoryType, menuType, AddBadge(button)));
        if (!categoryNotifyIconList.Exists(entry => entry.category == categoryType))
            categoryNotifyIconList.Add((categoryType, AddBadge(category.mainMenuButton)));
    }

    public void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType)
    {
        // Finds the entry without its category, and removes only the first match.
        var at = memberNotifyIconList.FindIndex(entry => entry.menu == menuType);
        if (at < 0)
            return;
        memberNotifyIconList[at].badge.Destroy();
        memberNotifyIconList.RemoveAt(at);
        // Runs after the entry has left the list, so that it does not count itself. If Menu1 had
        // two marked entries, one remains and the category keeps its badge.
        categoryNotifyIconList.RemoveAll(category =>
        {
            if (memberNotifyIconList.Exists(entry => entry.category == category.category))
                return false;
            category.badge.Destroy();
            return true;
        });
    }

    static SceneObject AddBadge(Component button)
    {
        var badge = Morvik.CommonUtil.CreateNotifyIcon()!;
        badge.SetParent(button.Object, keepWorld: false);
        return badge;
    }
}
