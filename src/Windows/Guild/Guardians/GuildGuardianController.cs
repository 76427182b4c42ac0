/*
 * Opens the guardian window and holds the one GuildGuardianData that its page and the further
 * windows share. StartWindow loads the data, turns the player away if the guild lacks the needed
 * skill, and otherwise adds the three categories and selects the cage page. CreateContent attaches
 * the page's controller, and OnStartContent then hands it the data.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// The window of the guild's guardians (monsters that fight for the guild). Further tabs lead to summoning and to the facilities.
/// </summary>
public sealed class GuildGuardianController : FrameWindowController
{
    public enum Category { Cage, Facility, Summon }

    readonly GuildGuardianData data = new();

    public override string frameTitle => GetStringTable(GuildGuardianUI1);

    /// <summary>
    /// The runtime calls this once when the module loads, so the window gets into the guild manager
    /// without being named there.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        GuildManagerWindowController.AddWindow(GuildManagerWindowController.Category.GuildGuardian, GuildGuardianUI1, "menu-pets", (_, navigation) => Create(navigation));

    public static GuildGuardianController Create(FrameWindowNavigation? navigation = null) => Create<GuildGuardianController>(navigation);

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(data.UpdateTask());
        // Can be tested only after the load above, which brings the guild's skill level.
        if (data.guildInfo.ability_gardian_lv < 1)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Create(null, frameTitle, GetMissingSkillText());
            Close();
            yield break;
        }
        AddCategory(Category.Cage, GetStringTable(GuildGuardianUI3), GuildGuardianCageContentView.path).categoryView.SetIcon("menu-pets");
        // This category and the next open windows of their own, which get the same data object.
        AddCategory(() => GuildGuardianSummonSelectController.Create(data, frameWindowNavigation), Category.Summon, GetStringTable(GuildGuardianUI2))
            .categoryView.SetIcon("act-wind-call");
        AddCategory(() => GuildGuardianFacilitySelectController.Create(data, frameWindowNavigation), Category.Facility, GetStringTable(GuildGuardianUI4))
            .categoryView.SetIcon("menu-room");
        SelectCategoryById(Category.Cage);
        // Comes last, so a window that closes for want of the skill does not get this far.
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        // Get or add keeps a page from carrying two controllers if it already has one.
        page?.GetOrAddComponent<GuildGuardianCageContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => ((GuildGuardianCageContentViewController)info.contentViewController!).SetData(data);

    /// <summary>
    /// The window that the player returns from works on the same data, so everything is loaded
    /// again.
    /// </summary>
    public override void OnBackController() => StartTask(((GuildGuardianCageContentViewController)currentCategoryInfo!.contentViewController!).UpdateTask());

    /// <summary>
    /// Names the missing skill in red below the text, or gives the text alone if the skill table
    /// has no entry for level 1.
    /// </summary>
    static string GetMissingSkillText()
    {
        var text = GetStringTable(GuildGuardianUI52);
        return GlobalResources.instance.guildSkillData.Find(GuildSkillElement.SkillKind.GUARDIAN, 1) is { } skill
            ? $"{text}\n\n<color=red>{GetStringTable(GuildGuardianUI53)}\n・{skill.skill_name}</color>" : text;
    }
}
