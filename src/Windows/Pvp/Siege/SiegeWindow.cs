/*
 * Connects two kinds of siege NPC to a window with pages for the rules, the alliance and the
 * forts. Register makes the NPC service call Create, which stores the SiegeData that the later
 * steps read. StartWindow loads guild, alliance and forts, turns away players who lack a guild or
 * an alliance, and hands the rest to Receive. Receive either sends the player to the entrance or
 * adds the categories, whose pages CreateContent builds from the same SiegeData.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>The window of the two NPCs who manage sieges, one in town and one in the camp between the forts.</summary>
public sealed class SiegeWindow : FrameWindowController
{
    // Values of the column special_conditions in the table NpcTexts, which choose the greeting of these NPCs.
    const byte WithoutGuild = 1, Usual = 2, FortOwner = 3;

    /// <summary>
    /// Assigned only by Create, after the base factory has returned, so nothing that runs inside
    /// that factory may read it.
    /// </summary>
    SiegeData siegeData = null!;

    public enum CategoryType { Rule, Alliance, Tower }

    public override string frameTitle => GetStringTable(SiegeMenuUI1);

    public static SiegeWindow Create(NPCElement npcElement)
    {
        var window = Create<SiegeWindow>(navi: null);
        window.siegeData = new(npcElement);
        return window;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.SiegeReception, npc => Create(npc).Object, NpcServices.Ending.Release);
        NpcServices.AddWindow(NPCType.SiegePreparation, npc => Create(npc).Object, NpcServices.Ending.Release);
    }

    /// <summary>
    /// The category's id is its CategoryType, and any id other than Rule and Alliance leads to the
    /// page of forts.
    /// </summary>
    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        CategoryType.Rule => RuleContentView.Create(siegeData.siegeTimeTableElement),
        CategoryType.Alliance => AllianceContentViewController.Create(siegeData).contentView,
        _ => TowerContentViewController.Create<TowerFunctionContentViewController>(siegeData).Get<FrameContentViewAbstract>(),
    };

    // Hides the window until the NPC has finished talking.
    protected override IEnumerator StartWindow()
    {
        frameWindow.Object.Active = false;
        GuildInfoGetRespons? guild = null;
        SiegeGetAllianceInfoResponse? alliance = null;
        List<SiegeData.TowerContents> forts = [];
        yield return CommonUtilBase.WhileConnecting(Load());
        // A request that never called back leaves its variable null and counts as a failed load,
        // whereas an empty list of forts only means that the player is not greeted as an owner.
        if (guild is null || alliance is null)
            yield return OkDialog.Create(null, frameTitle, StringTable.SystemUI1);
        else if (guild.info.guild_no < 1)
            yield return Say(WithoutGuild);
        else if (alliance.info.alli_no < 1)
            yield return SiegeData.GetLicence(guild, alliance).speaksForGuild ? SiegeMethod.CreateAlliance() : OkDialog.Tell(SiegeMenuUI57, SiegeMenuUI58);
        else
        {
            yield return Receive(forts.Exists(fort => fort.isOwnOwner));
            yield break;
        }
        // Reached by every branch except the last, which leaves earlier because Receive decides
        // itself whether to close.
        Close();

        IEnumerator Load()
        {
            yield return siegeData.GuildInfo(reply => guild = reply, 0);
            yield return siegeData.AllianceInfo(reply => alliance = reply, 0);
            yield return siegeData.GetTowerrContentsTask(found => forts = found);
        }
    }

    IEnumerator Receive(bool isOwner)
    {
        // Read once, so that the greeting, the labels and the first page agree even if a siege
        // begins or ends while the NPC talks.
        var isInSession = siegeData.inSession;
        var isCamp = siegeData.npcElement!.npcType == NPCType.SiegePreparation;
        // In town during a siege nothing is said. FortOwner needs an owner outside of a siege; an
        // owner in the camp during one gets Usual.
        if (!isInSession || isCamp)
            yield return Say(isOwner && !isInSession ? FortOwner : Usual);
        if (isInSession && !isCamp)
        {
            yield return SiegeMethod.GoEntranceTask();
            Close();
            yield break;
        }
        var help = isCamp ? UiWindowNameEnum.SiegeMenuWindow_PreparationRoom : UiWindowNameEnum.SiegeMenuWindow_EntranceRoom;
        AddCategory(CategoryType.Rule, GetStringTable(SiegeMenuUI5), "", help).categoryView.SetIcon("menu-help");
        AddCategory(CategoryType.Alliance, GetStringTable(SiegeMenuUI8), "", help).categoryView.SetIcon("flag-blue");
        AddCategory(CategoryType.Tower, GetStringTable(isInSession || isOwner ? SiegeMenuUI47 : SiegeMenuUI65), "", help).categoryView.SetIcon("act-attack");
        frameWindow.Object.Active = true;
        SelectCategoryById(isInSession ? CategoryType.Tower : CategoryType.Rule);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    IEnumerator Say(byte condition)
    {
        var npc = siegeData.npcElement!;
        var talk = PagedMessageWindow.Create(null);
        talk.SetMessageInfo(GlobalResources.instance.npcTextData.GetText(npc.npcNo, condition), npc.name, null);
        yield return Until.Gone(talk);
    }
}
