/*
 * Offers two buttons, one for each recycling point window, and registers itself as the window of
 * the Recycle NPC. Open hides the menu while the chosen window is in use, and that window's close
 * event brings the menu back through ReturnSelectMenu. Closing the menu destroys this object, and
 * OnDestroy takes the menu window and a still open choice with it.
 */
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>The menu of recycling points: exchanging items for points, or points for items.</summary>
public sealed class RecyclePointUISelectMenu : UIPanelControl
{
    MenuWindowBase window = null!;
    FrameWindowController? opened;
    Action? closeFunc;

    public static RecyclePointUISelectMenu Create(Action? closeFunc)
    {
        var menu = new SceneObject(nameof(RecyclePointUISelectMenu)).Add<RecyclePointUISelectMenu>();
        // Assigned after Add, which is early enough because the callback is read only when the
        // player closes the menu.
        menu.closeFunc = closeFunc;
        return menu;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.Recycle, _ => Create(null).Object, NpcServices.Ending.QuestsAndReport);

    protected override void OnCreate()
    {
        base.OnCreate();
        UIManager.MainUIVisible = false;
        window = MenuWindowBase.Create(StringTable.GetStringTable(RecyclePointUI1), UiWindowNameEnum.RecyclePointTopMenu, OnClickClose);
        window.AddButton(StringTable.GetStringTable(RecyclePointUI2), () => Open(RecyclePointConvertController.Create()));
        window.AddButton(StringTable.GetStringTable(RecyclePointUI3), () => Open(RecyclePointTradeController.Create()));
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Object.Destroy();
        if (opened.Exists())
            opened.Object.Destroy();
    }

    void Open(FrameWindowController choice)
    {
        UIUtil.Visible(window, false);
        opened = choice;
        choice.onCloseWindowEvent.Add(ReturnSelectMenu);
    }

    void ReturnSelectMenu()
    {
        // The chosen window can close after this menu has been destroyed, and then there is no
        // menu to show again.
        if (!this.Exists())
            return;
        UIManager.MainUIVisible = false;
        UIUtil.Visible(window, true);
    }

    void OnClickClose()
    {
        // Runs only when the player closes the menu, not when the object is destroyed from
        // elsewhere.
        closeFunc?.Invoke();
        Object.Destroy();
    }
}
