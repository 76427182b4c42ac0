/*
 * Offers a menu of case windows and stays alive behind them. The main menu and NPCs come in
 * through Open, which creates the component and calls StartContent; ShowMenu then migrates old
 * items and builds the buttons. A button hides the menu and opens a case, whose close event leads
 * to OnBack and shows the menu again. Closing the menu destroys the object, and OnDestroy cleans
 * up and invokes closeEvent.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Menu that leads to the cases (containers whose items give bonuses). It is hidden while one of them is open.</summary>
public class CaseSelectController : Component
{
    /// <summary>
    /// Null until the migration has ended, so methods that may run earlier check it.
    /// </summary>
    MenuWindowBase? menuWindow;
    Action? closeEvent;
    /// <summary>
    /// Zero if the menu was opened from the main menu.
    /// </summary>
    int npcNo;

    public bool IsNpc => npcNo != 0;

    public static CaseSelectController Create() => new SceneObject(nameof(CaseSelectController)).Add<CaseSelectController>();

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.CASE_SELECT, () =>
        {
            // Shown again by the close event, which OnDestroy invokes however the menu ends.
            UIManager.MainUIVisible = false;
            return Open(() => UIManager.MainUIVisible = true, npcNo: 0);
        });
        foreach (var type in (NPCType[])[NPCType.CaseManager, NPCType.CrystalCase])
            NpcServices.AddWindow(type, npc => Open(null, npc.npcNo), isRestricted: true);
    }

    public TaskHandle StartContent(Action? closeEvent, int npcNo)
    {
        this.closeEvent = closeEvent;
        this.npcNo = npcNo;
        return StartTask(ShowMenu());
    }

    /// <summary>Called when a case was closed.</summary>
    public void OnBack()
    {
        // The menu may have been destroyed while the case was open.
        if (!this.Exists() || !menuWindow.Exists())
            return;
        menuWindow.Object.Active = true;
        UIManager.MainUIVisible = false;
    }

    public void OnClose()
    {
        if (this.Exists())
            Object.Destroy();
    }

    /// <summary>
    /// Requires menuWindow, so ShowMenu calls it only after creating the window.
    /// </summary>
    protected virtual void CreateButtons()
    {
        AddButton(CommonCaseUI1, () => CommonCaseController.Create(null));
        AddButton(CrystalCaseMenuUI1, () => CrystalCaseController.CreateNpc(npcNo, null));
        AddButton(ElementCaseUI1, () => ElementCaseController.CreateNpc(npcNo, null));
        AddButton(ConditionCaseUI1, () => ConditionCaseController.CreateNpc(npcNo, null));
    }

    protected override void OnCreate() => UIManager.AddDeleteUIObject(Object, false);

    protected override void OnDestroy()
    {
        // The menu window has its own object, which would otherwise outlive this one.
        if (menuWindow.Exists())
            menuWindow.Object.Destroy();
        closeEvent?.Invoke();
    }

    static SceneObject Open(Action? closeEvent, int npcNo)
    {
        var menu = Create();
        menu.StartContent(closeEvent, npcNo);
        return menu.Object;
    }

    // Before showing the menu, moves items from the cases of older versions into the new ones.
    IEnumerator ShowMenu()
    {
        // No case can be opened from here until its old items have been moved.
        yield return CommonUtilBase.WhileConnecting(Migrate());
        menuWindow = MenuWindowBase.Create(StringTable.GetStringTable(CaseSelectUI1), UiWindowNameEnum.CaseSelectMenu, OnClose);
        CreateButtons();
    }

    /// <summary>
    /// The replies are ignored, so a refused migration does not keep the menu from opening.
    /// </summary>
    static IEnumerator Migrate()
    {
        yield return CommonApi.CommonCaseReplaceFromOldCrystalCaseStart(_ => { });
        yield return CommonApi.CommonCaseReplaceFromOldElementCaseStart(_ => { });
    }

    void AddButton(StringTable.TableData name, Func<CaseController> open) => menuWindow!.AddButton(StringTable.GetStringTable(name), () =>
    {
        menuWindow.Object.Active = false;
        open().onCloseWindowEvent.Add(OnBack);
    });
}
