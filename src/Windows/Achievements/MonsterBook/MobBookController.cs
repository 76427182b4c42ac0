/*
 * Collects the reachable maps and their monsters when the window starts, then turns the entries of
 * the chosen tab into bars. StartWindow fills fields and monsters, adds the tabs and selects the
 * map tab; OnStartContent reads both lists through Entries. Pressing a bar opens a
 * MobBookDetailController with the monsters of that bar, and the other tabs there lead back
 * through SelectCategoryById.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>The monster book. It lists the monsters of all maps that the wind ferry can reach, by map, race and element.</summary>
public sealed class MobBookController : FrameWindowController
{
    public enum Category { Hierarchy, Race, Element }

    static readonly (Category Category, StringTable.TableData Name, string Icon)[] tabs =
    [
        (Category.Hierarchy, MonsterCollectBookUI3, "menu-map"),
        (Category.Race, MonsterCollectBookUI4, "race-beast"),
        (Category.Element, MonsterCollectBookUI5, "elem-fire"),
    ];

    /// <summary>
    /// Maps of the ferry destinations whose clear condition is met. They must be filled before
    /// monsters, which is filtered by them.
    /// </summary>
    int[] fields = [];

    /// <summary>Monsters that the player may have met, in the order of the book.</summary>
    List<MonsterElement> monsters = [];

    public override string frameTitle => StringTable.GetStringTable(MonsterCollectBookUI1);

    static GlobalResources Tables => GlobalResources.instance;

    public static MobBookController Create(FrameWindowNavigation? navi = null) => Create<MobBookController>(navi);

    /// <summary>Adds the monster book's tabs to a window. For tabs without a page in this window, the callback is called instead.</summary>
    public static void AddTabs(FrameWindowControllerAbstract window, Func<Category, string?> pageOf, Action<Category> onOther)
    {
        foreach (var (category, key, icon) in tabs)
        {
            var name = StringTable.GetStringTable(key);
            // A null page makes a tab that only runs the callback. The book itself has a page for
            // all three tabs, the detail window only for the tab it was opened from.
            var tab = pageOf(category) is { } page
                ? window.AddCategory(category, name, page, UiWindowNameEnum.MobMenuWindow)
                : window.AddCategory(() => onOther(category), category, name);
            tab.categoryView.SetIcon(icon);
        }
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (MobBookContentView)info.contentView!;
        var category = (Category)info.id;
        foreach (var (title, icon, found) in Entries(category))
            page.AddBar(title, icon).OnClick.Add(() =>
                MobBookDetailController.Create(title, frameWindowNavigation, category, found, SelectCategoryById));
    }

    protected override IEnumerator StartWindow()
    {
        fields = [.. Tables.mainTowerTransportData.FindAllByShopNo(Tables.constData.mobBookFieldListShopNo)
            .Where(destination => destination.CheckClearCondition()).Select(destination => destination.mapId)];
        // A monster needs a collection row, a home on at least one reachable map and a row in
        // monsterData. With fields 3 and 7, a monster living on 7 and 9 stays, and one living only
        // on 9 is left out.
        monsters = [.. Tables.monsterCollectsData.values.Where(row => Tables.fieldMonsterData.GetFieldListInMobNo(row.monster_no).Intersect(fields).Any())
            .Select(row => Tables.monsterData.Find(row.monster_no)).OfType<MonsterElement>()];
        AddTabs(this, _ => "GELM/MobBook/MobBookContentView", _ => { });
        SelectCategoryById(Category.Hierarchy);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield break;
    }

    /// <summary>
    /// Maps without monsters are left out, while races and elements keep their row and lead to an
    /// empty list. Maps are grouped by name, so two floors of the same name with monsters A, B and
    /// B, C give one row with A, B, C.
    /// </summary>
    IEnumerable<(string title, string icon, List<MonsterElement> monsters)> Entries(Category category) => category switch
    {
        // All floors of a dungeon share one row.
        Category.Hierarchy => fields.GroupBy(field => Tables.fieldData.Find(field)?.field_jname ?? "")
            .Select(place => (title: place.Key, icon: "", monsters: place.SelectMany(LivingIn).Distinct().ToList())).Where(entry => entry.monsters.Count > 0),
        Category.Race => Tables.monsterRaceData.GetDisplayMobBookElements()
            .Select(race => (race.name, GameConstants.RaceIconPaths.ElementAtOrDefault(race.id) ?? "", monsters.FindAll(monster => monster.race == race.id))),
        _ => Enumerable.Range((int)ElementType.Unattributed1, (int)ElementType.Dark1 + 1).Select(element => (
            StringTable.GetStringTable(MonsterCollectBookUI10, CommonUtilBase.GetElementTypeName((ElementType)element)),
            CommonUtilBase.GetElementIconName((ElementType)element),
            monsters.FindAll(monster => CommonUtilBase.GetElementLevel1(monster.GetElementType()) == element))),
    };

    /// <summary>
    /// Searches the book's own list and not the full table, so monsters of the map that are not in
    /// the book drop out as null.
    /// </summary>
    IEnumerable<MonsterElement> LivingIn(int field) =>
        Tables.fieldMonsterData.GetMobNoListInField(field).Select(no => monsters.Find(monster => monster.monster_no == no)).OfType<MonsterElement>();

    /// <summary>
    /// Runs when the assembly's module is initialised, so the menu entry needs no call from
    /// elsewhere. The window is created only when the entry's callback runs.
    /// </summary>
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.MONSTER_COLLECTS, () => Create().Object);
}
