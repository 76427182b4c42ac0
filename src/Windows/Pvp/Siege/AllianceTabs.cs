using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM.Siege;

/// <summary>Adds tabs about alliances and forts to the guild window and to the ranking window.</summary>
static class AllianceTabs
{
    [ModuleInitializer]
    internal static void Register()
    {
        GuildManagerWindowController.AddAction(GuildManagerWindowController.Category.CreateAlliance, SiegeMenuUI88, "flag-blue", Found, guild => guild.allianceNo < 1);
        GuildManagerWindowController.AddPage(GuildManagerWindowController.Category.Alliance, SiegeMenuUI8, "flag-blue",
            () => AllianceContentViewController.Create(new(npcElement: null)), guild => guild.allianceNo > 0, UiWindowNameEnum.SiegeMenuWindow_EntranceRoom);
        RankingController.AddPage(RankingController.Category.Tower, SiegeMenuUI65, "flag-blue",
            () => TowerContentViewController.Create<TowerContentViewController>(new(npcElement: null)), (_, _) => { });
    }

    // Founds an alliance. Afterwards the tab for founding one is replaced by the tab of the new alliance.
    static IEnumerator Found(GuildManagerWindowController window)
    {
        var isFounded = false;
        using (window.taskBlockGroup.Block())
            yield return window.dataController.CanMakeAlliance ? SiegeMethod.CreateAlliance(answer => isFounded = answer) : OkDialog.Tell(SiegeMenuUI57, SiegeMenuUI58);
        if (isFounded)
            yield return window.ShowTabs(GuildManagerWindowController.Category.Alliance);
    }
}
