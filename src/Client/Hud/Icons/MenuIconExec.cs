using System.Runtime.CompilerServices;

/// <summary>Adds and removes the notices of the main screen.</summary>
public static partial class MenuIconExec
{
    public static MenuIconDatas? menuIconDatas => GameSystem.inst.Exists() ? GameSystem.inst.menuIconDatas : null;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => DeleteIcon(MenuIconDatas.IconKind.All));

    public static void AddIcon(MenuIconDatas.IconKind kind)
    {
        if (CheckIconDispEnable(kind))
            menuIconDatas?.AddIcon(kind);
    }

    public static void DeleteIcon(MenuIconDatas.IconKind kind)
    {
        if (kind == MenuIconDatas.IconKind.All)
            menuIconDatas?.DeleteAllIcon();
        else
            menuIconDatas?.DeleteIcon(kind);
    }

    public static bool IsExistsIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.IsExistIcon(kind) ?? false;

    /// <summary>Whether the player wants to see an icon at all.</summary>
    public static bool CheckIconDispEnable(MenuIconDatas.IconKind kind) => kind switch
    {
        MenuIconDatas.IconKind.EmotionShortCutOn or MenuIconDatas.IconKind.EmotionShortCutOff =>
            SceneManager.inst.uiConfig.dispEmotionIcon && PlayerController.inst is not { isTransformed: true },
        MenuIconDatas.IconKind.QuestAccept or MenuIconDatas.IconKind.QuestReport => SceneManager.inst.uiConfig.dispQuestListIcon,
        _ => true,
    };

    /// <summary>The way home is offered everywhere but at home.</summary>
    public static void CheckCreateHomeReturnIcon()
    {
        if (!NetManager.inst.Exists())
            return;
        var home = NetManager.inst.homeFieldNo;
        var isHome = NetManager.inst.channelFieldNo == home;
        var isHomeFixed = GlobalResources.instance.constData.GetValue("ForceMakingHome", 0) is > 0 and var field && field == home;
        Show(MenuIconDatas.IconKind.HomeReturn, SceneManager.inst.uiConfig.dispHomeReturnIcon && !isHome && !isHomeFixed);
    }

    /// <summary>Comes back as if it were new, if the player wants to see it.</summary>
    public static void CheckCreateQuestAcceptIcon(FieldElement? field)
    {
        DeleteIcon(MenuIconDatas.IconKind.QuestAccept);
        if (MainMenuExec.HasWindow(MainMenuExec.UIManagerKind.QUEST))
            AddIcon(MenuIconDatas.IconKind.QuestAccept);
    }

    public static void CheckCreateEmotionIcon() => Show(MenuIconDatas.IconKind.EmotionShortCutOff, SceneManager.inst.uiConfig.dispEmotionIcon);

    public static void CheckCreateChatRoomIcon() => Show(MenuIconDatas.IconKind.ChatRoom, HasAction(MenuIconDatas.IconKind.ChatRoom));

    static void Show(MenuIconDatas.IconKind kind, bool isShown)
    {
        if (isShown)
            AddIcon(kind);
        else
            DeleteIcon(kind);
    }
}
