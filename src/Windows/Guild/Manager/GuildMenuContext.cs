using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM;

/// <summary>Opens the window of the player's guild, or, for players without one, the list of guilds that look for members.</summary>
public sealed class GuildMenuContext : UiContext
{
    /// <summary>
    /// Exists from the moment the menu entry is chosen until the window closes, because the main menu needs an object to wait for.
    /// </summary>
    readonly SceneObject visit = new(nameof(GuildMenuContext));
    GuildDataController? _dataController;
    FrameWindowControllerAbstract? window;

    public static TaskHandle StartContext() => StartContext<GuildMenuContext>();

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.Add(NPCType.Guild, (_, _) => Visit(StartContext));
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.GUILD, () =>
        {
            var context = uiContextObject.Add<GuildMenuContext>();
            context.StartTask(context.Internal_ExecuteContext());
            return context.visit;
        });
    }

    protected override IEnumerator ExecuteContext()
    {
        _dataController = new();
        yield return CommonUtilBase.WhileConnecting(_dataController.Load());
        // Stops if the connection was lost. The guild could not be loaded then, which does not mean that the player has none.
        if (!NetManager.inst.isLogin)
            yield break;
        window = _dataController.IsBelong ? GuildManagerWindowController.Create(_dataController) : GuildManagerWindowController.OpenRecruit(_dataController);
        if (window is null)
            yield return OkDialog.Tell(GuildMenuUI1, GuildMenuUI2);
        else
            yield return Until.Gone(window);
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.ShutDown_Public();
        if (window.Exists())
            window.Object.Destroy();
        if (visit.Exists())
            visit.Destroy();
    }
}
