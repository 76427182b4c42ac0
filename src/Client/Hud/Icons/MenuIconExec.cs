using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.String;
using Morvik.Context.PlayerPrefsService;
using static MenuIconDatas;
using static StringTable.TableData;

/// <summary>Adds, removes and opens the icons of the main screen.</summary>
public static class MenuIconExec
{
    static readonly Dictionary<IconKind, Action> Actions = [];

    public static MenuIconDatas? menuIconDatas => GameSystem.inst.Exists() ? GameSystem.inst.menuIconDatas : null;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => DeleteIcon(MenuIconDatas.IconKind.All));

    public static void AddIcon(MenuIconDatas.IconKind kind)
    {
        if (CheckIconDispEnable(kind))
            menuIconDatas?.AddIcon(kind);
    }

    public static void AddNews(MenuIconDatas.IconKind kind)
    {
        if (CheckIconDispEnable(kind))
            menuIconDatas?.AddNews(kind);
    }

    public static void DeleteIcon(MenuIconDatas.IconKind kind)
    {
        if (kind == MenuIconDatas.IconKind.All)
            menuIconDatas?.DeleteAllIcon();
        else
            menuIconDatas?.DeleteIcon(kind);
    }

    public static bool IsExistsIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.IsExistIcon(kind) ?? false;

    /// <summary>Whether the player's settings allow an icon on the main screen.</summary>
    public static bool CheckIconDispEnable(MenuIconDatas.IconKind kind) => kind switch
    {
        MenuIconDatas.IconKind.EmotionShortCutOn or MenuIconDatas.IconKind.EmotionShortCutOff =>
            SceneManager.inst.uiConfig.dispEmotionIcon && ShortCutManager.m_inst is not { Mode: ShortcutMode.Transform },
        MenuIconDatas.IconKind.QuestAccept or MenuIconDatas.IconKind.QuestReport => SceneManager.inst.uiConfig.dispQuestListIcon,
        _ => true,
    };

    /// <summary>Shows the icon for returning to the home map, unless the character is already there.</summary>
    public static void CheckCreateHomeReturnIcon()
    {
        if (!NetManager.inst.Exists())
            return;
        var home = NetManager.inst.homeFieldNo;
        var isHome = NetManager.inst.channelFieldNo == home;
        var isHomeFixed = GlobalResources.instance.constData.forceMakingHome is > 0 and var field && field == home;
        Show(MenuIconDatas.IconKind.HomeReturn, SceneManager.inst.uiConfig.dispHomeReturnIcon && !isHome && !isHomeFixed);
        // Updates the icon's name, which is different inside a player's house.
        GameSystem.inst.menuIconDatas.onIconImageSwitch.Raise(MenuIconDatas.IconKind.HomeReturn, MenuIconDatas.IconKind.HomeReturn);
    }

    /// <summary>Adds the quest icon again, so that it is marked as new. It is not added if the player's settings hide it.</summary>
    public static void CheckCreateQuestAcceptIcon(FieldElement? field)
    {
        DeleteIcon(MenuIconDatas.IconKind.QuestAccept);
        if (MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.QUEST))
            AddIcon(MenuIconDatas.IconKind.QuestAccept);
    }

    public static void CheckCreateEmotionIcon()
    {
        var isWanted = SceneManager.inst.uiConfig.dispEmotionIcon;
        Show(MenuIconDatas.IconKind.EmotionShortCutOff, isWanted);
        // Switches the shortcut bar back to skills if the icon is hidden, because the icon is the only way to switch from gestures to
        // skills.
        if (!isWanted && ShortCutManager.m_inst is { Mode: ShortcutMode.Emotion } bar)
            bar.ShowFirstPage();
    }

    public static void CheckCreateChatRoomIcon() => Show(MenuIconDatas.IconKind.ChatRoom, HasAction(MenuIconDatas.IconKind.ChatRoom));

    static void Show(MenuIconDatas.IconKind kind, bool isShown)
    {
        if (isShown)
            AddIcon(kind);
        else
            DeleteIcon(kind);
    }

    /// <summary>Registers an action for an icon that does not open an entry of the main menu.</summary>
    public static void AddAction(IconKind kind, Action action) => Actions.Add(kind, action);

    /// <summary>Whether an icon has an action.</summary>
    public static bool HasAction(IconKind kind) => Actions.ContainsKey(kind);

    /// <summary>Runs the action of an icon, unless a window is open.</summary>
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
            case IconKind.LevelUp:
                ForgetLevelUp();
                MainMenuExec.Open(MainMenuExec.UIManagerKind.STATUS);
                break;
            case IconKind.EmotionShortCutOff: SwitchEmotions(); break;
            case IconKind.HomeReturn: AskReturnHome(); break;
            case IconKind.QuestAccept: ShowQuests(); break;
            case IconKind.QuestReport: MainMenuExec.Open(MainMenuExec.UIManagerKind.QUEST); break;
            case < IconKind.All when Actions.TryGetValue(kind, out var action): action(); break;
            case < IconKind.All: NotOpenYet.Tell($"what the icon {kind} leads to"); break;
        }
    }

    static void ShowSale()
    {
        DeleteIcon(IconKind.Sale);
        ShopNews.openShop(PaidShopCategory.Beginner, null);
        CommonApi.ConfirmNewSale();
    }

    /// <summary>Removes the icon that announces a new level, because the player has seen it or has spent status points.</summary>
    public static void ForgetLevelUp()
    {
        if (!CharacterConfig.isShowLevelUpIcon)
            return;
        CharacterConfig.isShowLevelUpIcon = false;
        DeleteIcon(IconKind.LevelUp);
    }

    // Opens the quest list. Players without quests are told where to get some, instead of seeing an empty window.
    static void ShowQuests()
    {
        UIManager.MainUIVisible = false;
        GameSystem.inst.questData.UpdateQuestInfoListAsync(quests =>
        {
            // Does not open the quest list if the player has died or opened a window while the quests were being requested.
            if (PlayerController.inst.isDead || GameSystem.inst.nowWindowManager.Exists())
                return;
            if (quests.Exists(quest => quest.acceptStatus == GELM.Quest.AcceptStatus.Accept))
                MainMenuExec.Open(MainMenuExec.UIManagerKind.QUEST);
            else
                GameSystem.inst.nowWindowManager = OkDialog.Create(_ => UIManager.MainUIVisible = true, "",
                    StringTable.GetStringTable(StringTable.TableData.QuestOrderListUI3)).Object;
        });
    }

    // Switches the shortcut bar between skills and gestures, and shows its first page.
    static void SwitchEmotions()
    {
        if (ShortCutManager.m_inst is not { } bar)
            return;
        var mode = bar.Mode;
        bar.ShortCutChange(0);
        bar.Mode = mode == ShortcutMode.Emotion ? ShortcutMode.Normal : ShortcutMode.Emotion;
        // Lets the pad use the new bar. Until now, it was selecting the icon.
        UIManager.inst.SetMainUIMenuSelectMode(false);
        if (bar.Mode != ShortcutMode.Emotion || !menuIconDatas!.isShowEmotionShortcutDesc)
            return;
        menuIconDatas.isShowEmotionShortcutDesc = false;
        GameSystem.inst.nowWindowManager = OkDialog.Create(null, StringTable.GetStringTable(StringTable.TableData.EmotionShortcutDescUI1),
            StringTable.GetStringTable(StringTable.TableData.EmotionShortcutDescUI2), DialogBase.BackgroundType.InvisibleButton).Object;
    }

    // Teleports to other maps. They begin after a countdown of a few seconds, during which the player can cancel them.

    static int UsualWait => GlobalResources.instance.constData.homeReturnWaitSec;

    /// <summary>
    /// Teleports the character to its home map after a countdown. The callback is called in any case, even if the player has cancelled.
    /// </summary>
    public static void ReturnHomeCountDown(Action? onFinish, int? waitSec = null)
    {
        var seconds = waitSec ?? UsualWait;
        if (seconds <= 0)
        {
            End(isLeaving: true);
            return;
        }
        CountDownOkDialog.Create(left => End(left is null), StringTable.GetStringTable(RandomDungeonMainUI16), StringTable.GetStringTable(ReturnHomeUI1),
            StringTable.GetStringTable(QuestDetailUI27), seconds, DialogBase.BackgroundType.None);

        void End(bool isLeaving)
        {
            if (isLeaving)
                ReturnHomeExec();
            else
                StopAutoGuide();
            onFinish?.Invoke();
        }
    }

    public static void ReturnHomeExec() => CommonApi.MapChange(NetManager.inst.homeFieldNo, NetManager.inst.homeEntranceNo);

    /// <summary>Shows a countdown. Calls back with true if the time has run out, false if the player has cancelled.</summary>
    public static IEnumerator TransportCountDownDialog(Action<bool>? onFinish, string messsage, int? waitSec = null)
    {
        var seconds = waitSec ?? UsualWait;
        var isLeaving = seconds <= 0;
        if (seconds > 0)
        {
            var dialog = CountDownOkDialog.Create(left => isLeaving = left is null, "", WithLoss(messsage),
                StringTable.GetStringTable(QuestDetailUI27), seconds, DialogBase.BackgroundType.None);
            try
            {
                yield return dialog;
            }
            finally
            {
                // Closes the dialog if the coroutine is stopped during the countdown; the teleport then does not begin.
                if (dialog.Exists())
                    dialog.Object.Destroy();
            }
        }
        onFinish?.Invoke(isLeaving);
    }

    /// <summary>
    /// Teleports the character to another map after a countdown. Calls back with true if the server has accepted the teleport.
    /// </summary>
    public static IEnumerator TargetFieldTransportCountDown(Action<bool>? onFinish, MainTowerTransportElement transportElement, long itemUid, int? waitSec = null)
    {
        var field = GlobalResources.instance.fieldData.Find(transportElement.mapId);
        var isLeaving = false;
        yield return TransportCountDownDialog(isRunOut => isLeaving = isRunOut,
            StringTable.GetStringTable(TransporterUI7, field?.field_jname.ToFlatText(nonBreak: true)), waitSec);
        // Failure is the default result, because the character stays on this map if the server does not respond.
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        if (isLeaving)
            yield return Morvik.ServerAPI.Transport(reply => result = reply.result, transportElement.transportId, itemUid);
        onFinish?.Invoke(result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    static void AskReturnHome()
    {
        var fields = GlobalResources.instance.fieldData;
        if ((fields.Find(NetManager.inst.homeFieldNo) ?? fields.Find(GlobalResources.instance.constData.homeFieldNo)) is not { } home)
            return;
        var question = MenuIcon.IsInHome ? string.Format(StringTable.BackToTownQuestion, home.field_jname)
            : StringTable.GetStringTable(QuestConfirmUI14, home.field_jname);
        YesNoDialog.Create(isLeaving =>
        {
            if (!isLeaving)
            {
                ShowMainScreen();
                return;
            }
            GameSystem.inst.tutorialFlowManager.MarkKnown(TutorialMessage7);
            StopAutoGuide();
            ReturnHomeCountDown(ShowMainScreen);
        }, StringTable.GetStringTable(RandomDungeonMainUI16), WithLoss(question),
            StringTable.GetStringTable(TransporterNpcMenuUI2), StringTable.GetStringTable(CancelUI1), DialogBase.BackgroundType.None);
        UIManager.MainUIVisible = false;
        UIManager.stickActive = true;
    }

    /// <summary>Adds a warning to the text of a dialog if the player would lose something by leaving the current map.</summary>
    public static string WithLoss(string text)
    {
        text = GuildRoomEdit.GuildRoomEditManager.GetInstance().WithLoss(text);
        return GameSystem.inst.dungeonController is { lossByLeaving: { Length: > 0 } loss } ? $"{text}\n{loss}" : text;
    }

    static void StopAutoGuide()
    {
        if (PlayerController.isAutoPlaying)
            PlayerController.inst.autoGuideController.StopNodeOnError(StringTable.GetStringTable(AutoGuideUI1));
    }

    static void ShowMainScreen() => UIManager.MainUIVisible = true;
}
