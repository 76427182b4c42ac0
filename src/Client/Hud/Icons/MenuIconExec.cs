/// <summary>Adds and removes the notices of the main screen.</summary>
public static partial class MenuIconExec
{
    public static MenuIconDatas? menuIconDatas => GameSystem.inst.Exists() ? GameSystem.inst.menuIconDatas : null;

    public static void AddIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.AddIcon(kind);

    public static void DeleteIcon(MenuIconDatas.IconKind kind)
    {
        if (kind == MenuIconDatas.IconKind.All)
            menuIconDatas?.DeleteAllIcon();
        else
            menuIconDatas?.DeleteIcon(kind);
    }

    public static bool IsExistsIcon(MenuIconDatas.IconKind kind) => menuIconDatas?.IsExistIcon(kind) ?? false;

    /// <summary>The way home is offered everywhere but at home.</summary>
    public static void CheckCreateHomeReturnIcon()
    {
        var home = NetManager.inst.homeFieldNo;
        var isHome = NetManager.inst.channelFieldNo == home;
        var isHomeFixed = GlobalResources.instance.constData.GetValue("ForceMakingHome", 0) is > 0 and var field && field == home;
        Show(MenuIconDatas.IconKind.HomeReturn, SceneManager.inst.uiConfig.dispHomeReturnIcon && !isHome && !isHomeFixed);
    }

    public static void CheckCreateQuestAcceptIcon(FieldElement? field) =>
        Show(MenuIconDatas.IconKind.QuestAccept, SceneManager.inst.uiConfig.dispQuestListIcon);

    public static void CheckCreateEmotionIcon() => Show(MenuIconDatas.IconKind.EmotionShortCutOff, SceneManager.inst.uiConfig.dispEmotionIcon);

    public static void CheckCreateChatRoomIcon() => AddIcon(MenuIconDatas.IconKind.ChatRoom);

    static void Show(MenuIconDatas.IconKind kind, bool isShown)
    {
        if (isShown)
            AddIcon(kind);
        else
            DeleteIcon(kind);
    }
}
