using System.Collections;
using System.Runtime.CompilerServices;

namespace Config;

/// <summary>One visit to the settings, from any menu.</summary>
public sealed partial class ConfigEditManager : Component
{
    public ConfigWindowController? windowMain { get; private set; }
    public ConfigSetting? setting { get; private set; }

    /// <summary>What explains the settings; none without such a page.</summary>
    public HelpBookElement? helpBookElement { get; private set; }
    public Action? destAction { get; private set; }
    public bool fromTitle { get; private set; }

    /// <summary>Something is asked, loaded or saved; until then nothing else begins.</summary>
    public bool isBusy { get; private set; }

    /// <param name="destAction">Told when the player is back.</param>
    /// <param name="fromTitle">No character plays yet.</param>
    public static ConfigEditManager Create(Action? destAction, bool fromTitle)
    {
        var manager = new SceneObject(nameof(ConfigEditManager)).Add<ConfigEditManager>();
        manager.StartTask(manager.Initialize(destAction, fromTitle));
        return manager;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        TitleControl.openSettings = closed => Create(closed, fromTitle: true);
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CONFIG, () =>
        {
            UIManager.MainUIVisible = false;
            return Create(() => UIManager.MainUIVisible = true, fromTitle: false).Object;
        });
    }

    public void OnClickClose() => Begin(() => CloseTask(true));
    public void OnClickCancel() => Begin(() => CloseTask(false));
    public void OnClickHelpbook() => Begin(HelpbookTask);
    public void OnClickDefault() => Begin(DefaultTask);
    public void OnClickClearCache() => Begin(CacheClearTask);
    public void OnClickPadEdit(PadInput.ActionType action, int index) => Begin(() => PadEditTask(action, index));
    public void OnClickPadReset() => Begin(PadDefaultTask);

    public void CreateWindow()
    {
        if (windowMain.Exists())
            return;
        windowMain = ConfigWindowController.Create(new(StringTable.GetStringTable(StringTable.TableData.OptionMenuUI1), setting!.data), null);
        windowMain.onClickClose.Add(OnClickClose);
    }

    public void DestroyWindow()
    {
        if (!windowMain.Exists())
            return;
        windowMain.onClickClose.Remove(OnClickClose);
        windowMain.ShutDown_Public();
    }

    // Where the whole interface is closed, the visit ends with it.
    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);

    protected override void OnDestroy() => setting?.Dispose();

    void Begin(Func<IEnumerator> task)
    {
        if (!isBusy)
            StartTask(task());
    }
}
