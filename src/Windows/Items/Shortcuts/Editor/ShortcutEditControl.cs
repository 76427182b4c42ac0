using System.Collections;
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;

/// <summary>
/// Lets the player fill the slots of the skill bar. Each change is saved on this device at once, and sent to the server at the end.
/// </summary>
public sealed partial class ShortcutEditControl : UIPanelControl
{
    const float SafeDistance = 12;

    ShortcutEditWindow? window;
    LearnSkillDatas? learnSkillDatas;
    Bag[]? bags;
    EmotionElement[]? emotions;
    Action? resultAction;
    ShortcutMode targetMode, initialMode;
    int targetPage, initialPage, selectTabId;
    BarData? selectedData;
    List<PageData> pageDatas = [];

    static ShortCutManager Bar => ShortCutManager.m_inst!;

    [ModuleInitializer]
    internal static void Register() => SkillTouchButtonController.fillEmptySlot = OpenForEmptySlot;

    /// <summary>
    /// Opens the window when the player presses an empty slot. If a monster is near, only tells the player why it stays closed, because the
    /// press may be a slip in a fight.
    /// </summary>
    public static void OpenForEmptySlot()
    {
        if (GameSystem.inst.nowWindowManager.Exists() || !UIManager.mainMenuActive || !MainMenuExec.GetEnable(MainMenuExec.UIManagerKind.SKILL))
            return;
        if (PlayerController.inst.IsMonsterWithin(SafeDistance))
        {
            InformTextWindow.ShowText(StringTable.SlotStaysEmpty, isDuplicationCheck: true);
            return;
        }
        UIManager.MainUIVisible = false;
        var control = Create(() => UIManager.MainUIVisible = true, Bar.Mode);
        control.targetPage = Bar.shortCutPageIndex;
        GameSystem.inst.nowWindowManager = control.Object;
    }

    /// <summary>Opens the window. Lists that are not given are fetched from the server.</summary>
    public static ShortcutEditControl Create(Action? resultAction, ShortcutMode mode = ShortcutMode.Normal,
        LearnSkillDatas? learnSkillDatas = null, Bag[]? bags = null, EmotionElement[]? emotions = null)
    {
        var control = new SceneObject(nameof(ShortcutEditControl)).Add<ShortcutEditControl>();
        control.resultAction = resultAction;
        control.targetMode = mode;
        control.learnSkillDatas = learnSkillDatas;
        control.bags = bags;
        control.emotions = emotions;
        control.StartTask(control.Exec);
        return control;
    }

    // Restores the skill bar when the window closes, even if it closes without its button, for example after a defeat, a lost connection or
    // a tapped notification.
    protected override void OnDestroy()
    {
        UIManager.inst.isShortcutRegist = false;
        if (window is null)
            return;
        if (ShortCutManager.m_inst is not null)
        {
            ShowBar(initialMode, initialPage);
            Bar.LoadSkillShortcutResource();
            Bar.SaveCurrentShortcut_NormalShortcut();
            Bar.SaveCurrentShortcut_EmotionShortcut();
        }
        if (window.Exists())
            window.Object.Destroy();
    }

    IEnumerator Exec()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        initialMode = Bar.Mode;
        initialPage = Bar.shortCutPageIndex;
        UIManager.inst.isShortcutRegist = true;
        ShowBar(targetMode, targetPage);
        window = ShortcutEditWindow.Create();
        window.onClickClose.Add(OnClickClose);
        window.onClickTypeChange.Add(OnClickTypeChange);
        window._onClickTab.Add(OnClickTab);
        window._onClickBar.Add(OnClickBar);
        window._onClickShortcut.Add(OnClickShortcut);
        window._onDropShortcut.Add(OnDropShortcut);
        window._onMoveShortcut.Add(OnMoveShortcut);
        SelectMode(Bar.Mode);
    }

    IEnumerator Load()
    {
        if (learnSkillDatas is null)
        {
            learnSkillDatas = new();
            yield return learnSkillDatas.Update(PlayerController.inst.jobNo);
        }
        if (bags is null)
            yield return CommonApi.GetInventoryItemListStart(reply =>
                bags = ShortCutManager.JoinPiles(Array.FindAll(reply.inBag, bag => bag.itemElement is { isShortCut: > 0, itemKind: ItemElement.NewItemKind.USE })));
        if (emotions is not null)
            yield break;
        yield return CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList);
        emotions = EmotionReleaseDatas.Usable();
    }

    void SelectMode(ShortcutMode mode)
    {
        window!.SetShortcutMode(mode);
        pageDatas = GetDispDatas();
        window.SetTab([.. pageDatas.Select(page => (page.id, page.name))]);
        if (pageDatas.Count > 0)
            SelectTab(pageDatas[0].id);
    }

    void SelectTab(int id)
    {
        selectTabId = id;
        window!.SelectTab(id);
        if (pageDatas.Find(page => page.id == id) is not { } page)
            return;
        window.SetPage(page);
        SelectBar(null);
    }

    void SelectBar(BarData? data)
    {
        selectedData = data;
        window!.SelectBar(data);
        Guide();
    }

    void OnClickTab(int id)
    {
        if (!isBusy && id != selectTabId)
            SelectTab(id);
    }

    void OnClickBar(BarData? data)
    {
        if (!isBusy)
            SelectBar(data);
    }

    void OnClickTypeChange()
    {
        if (isBusy)
            return;
        Bar.Mode = Bar.Mode == ShortcutMode.Normal ? ShortcutMode.Emotion : ShortcutMode.Normal;
        // Returns to a page that exists: there may be fewer pages for gestures than for skills, and a page beyond the last one could not be
        // left again.
        if (Bar.shortCutPageIndex >= Bar.ShortcutPageMax)
            Bar.ShortCutChange(0);
        SelectMode(Bar.Mode);
    }

    void OnClickClose()
    {
        if (isBusy)
            return;
        Object.DestroyNow();
        resultAction?.Invoke();
    }

    // Changing the bar's mode also updates its slots, so they are only updated here if the mode stays the same.
    void ShowBar(ShortcutMode mode, int page)
    {
        Bar.shortCutPageIndex = page;
        if (Bar.Mode == mode)
            Bar.ShowSlots();
        else
            Bar.Mode = mode;
    }
}
