using Morvik.Context.PlayerPrefsService;
using static MenuIconDatas;

public static partial class MenuIconExec
{
    static readonly Dictionary<IconKind, Action> actions = [];

    /// <summary>Says what a click does on an icon that leads to no entry of the main menu.</summary>
    public static void AddAction(IconKind kind, Action action) => actions.Add(kind, action);

    /// <summary>Whether an icon leads anywhere yet.</summary>
    public static bool HasAction(IconKind kind) => actions.ContainsKey(kind);

    /// <summary>Runs what an icon stands for, unless a window is open.</summary>
    public static void IconClickAction(IconKind kind, bool forceExec)
    {
        if (menuIconDatas is null || !forceExec && GameSystem.inst.nowWindowManager.Exists())
            return;
        switch (kind)
        {
            case IconKind.Mail: MainMenuExec.Open(MainMenuExec.UIManagerKind.MAIL); break;
            case IconKind.Apply: MainMenuExec.Open(MainMenuExec.UIManagerKind.APPLY); break;
            case IconKind.Achieve: MainMenuExec.Open(MainMenuExec.UIManagerKind.ACHIEVE); break;
            case IconKind.FreeGacha: ShopNews.openShop(PaidShopCategory.Pickup, GameSystem.inst.freeGachaNo); break;
            case IconKind.Sale: ShowSale(); break;
            case IconKind.LevelUp: MainMenuExec.Open(MainMenuExec.UIManagerKind.STATUS); break;
            case IconKind.EmotionShortCutOff: SwitchEmotions(); break;
            case IconKind.HomeReturn: AskReturnHome(); break;
            case IconKind.QuestAccept: ShowQuests(); break;
            case IconKind.QuestReport: MainMenuExec.Open(MainMenuExec.UIManagerKind.QUEST); break;
            case < IconKind.All when actions.TryGetValue(kind, out var action): action(); break;
            case < IconKind.All: NotOpenYet.Tell($"what the icon {kind} leads to"); break;
        }
    }

    static void ShowSale()
    {
        DeleteIcon(IconKind.Sale);
        ShopNews.openShop(PaidShopCategory.Beginner, null);
        CommonApi.ConfirmNewSale();
    }

    /// <summary>The notice of a new level stays until all of its points have found their place.</summary>
    public static void ForgetLevelUp()
    {
        if (!CharacterConfig.isShowLevelUpIcon)
            return;
        CharacterConfig.isShowLevelUpIcon = false;
        DeleteIcon(IconKind.LevelUp);
    }

    // Whoever is on no quest learns where they come from, and sees no empty window.
    static void ShowQuests()
    {
        UIManager.MainUIVisible = false;
        GameSystem.inst.questData.UpdateQuestInfoListAsync(quests =>
        {
            if (quests.Exists(quest => quest.acceptStatus == GELM.Quest.AcceptStatus.Accept))
                MainMenuExec.Open(MainMenuExec.UIManagerKind.QUEST);
            else
                GameSystem.inst.nowWindowManager = OkDialog.Create(_ => UIManager.MainUIVisible = true, "",
                    StringTable.GetStringTable(StringTable.TableData.QuestOrderListUI3)).Object;
        });
    }

    // The bar changes between skills and gestures, each time from the first page.
    static void SwitchEmotions()
    {
        if (ShortCutManager.m_inst is not { } bar)
            return;
        var mode = bar.Mode;
        bar.ShortCutChange(0);
        bar.Mode = mode == ShortcutMode.Emotion ? ShortcutMode.Normal : ShortcutMode.Emotion;
        if (bar.Mode != ShortcutMode.Emotion || !menuIconDatas!.isShowEmotionShortcutDesc)
            return;
        menuIconDatas.isShowEmotionShortcutDesc = false;
        GameSystem.inst.nowWindowManager = OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.EmotionShortcutDescUI1),
            StringTable.GetStringTable(StringTable.TableData.EmotionShortcutDescUI2), DialogBase.BackgroundType.InvisibleButton).Object;
    }
}
