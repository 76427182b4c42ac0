/*
 * Runs a menu with two entries, one for handing in items and one for the upgrade penalty. Register
 * ties it to the NPC type, and Create starts UpdateContent, which builds the menu window. Both
 * entries go through Open, which hides the menu until the opened window is gone. This object and
 * the menu window end together: closing the window destroys the object, and OnDestroy destroys the
 * window.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Menu of an NPC who collects penalties. If only items can be owed, the page for them opens at once.</summary>
public sealed class PenaltyMenu : UIPanelControl
{
    MenuWindowBase menuWindow = null!;

    public static PenaltyMenu Create()
    {
        var menu = new SceneObject(nameof(PenaltyMenu)).Add<PenaltyMenu>();
        menu.StartTask(menu.UpdateContent());
        return menu;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.PenaltyDelivery, _ => Create().Object);

    protected override void OnDestroy()
    {
        // The window may already be gone, since closing it is one way to get here.
        if (menuWindow.Exists())
            menuWindow.Object.Destroy();
    }

    IEnumerator UpdateContent()
    {
        menuWindow = MenuWindowBase.Create(StringTable.GetStringTable(PenaltyManageUI_Title), UiWindowNameEnum.PenaltyNpc, () => Object.Destroy());
        menuWindow.maxButtonPerRow = 2;
        menuWindow.AddButton(StringTable.GetStringTable(PenaltyDeliveryUI_Title), () => StartTask(() => Open(Deliver)));
        menuWindow.AddButton(StringTable.GetStringTable(PenaltyUpgradeUI_Title), () => StartTask(() => Open(PenaltyUpgradeController.Create)));
        if (GlobalResources.instance.constData.enableUpgradePenalty)
            yield break;
        // Waits until the page is closed; then the menu has no further use and is destroyed
        // instead of being left open.
        yield return Open(Deliver);
        Object.Destroy();
    }

    IEnumerator Open(Func<FrameWindowController> create)
    {
        UIUtil.Visible(menuWindow, false);
        var window = create();
        yield return Until.Gone(window);
        UIManager.MainUIVisible = false;
        UIUtil.Visible(menuWindow, true);
    }

    static FrameWindowController Deliver()
    {
        var page = PenaltyDeliveryContentViewController.Create();
        var window = FrameWindowSingleView.Create(StringTable.GetStringTable(PenaltyDeliveryUI_Title), page.contentView, UiWindowNameEnum.PenaltyDelivery);
        window.frameWindowNavigation.PushFrameWindow(window, false);
        // Comes last, because filling can close the window when nothing is owed or loading fails,
        // so the page must already be inside one.
        page.UpdateContent();
        return window;
    }
}
