/// <summary>Opens the windows that belong to the entries of the main menu.</summary>
public static partial class MainMenuExec
{
    /// <param name="Open">Opens the window and returns it. While that window is open, no other entry can be opened; null means that other
    /// entries can be opened.</param>
    /// <param name="IsRestricted">Whether the entry is blocked on maps where the character must not be changed.</param>
    /// <param name="FromLevel">Lowest character level at which the entry is shown.</param>
    readonly record struct Entry(Func<SceneObject?> Open, bool IsRestricted, int FromLevel);

    static readonly Dictionary<UIManagerKind, Entry> entries = [];

    /// <summary>Help pages that are unlocked when an entry is opened for the first time.</summary>
    static readonly Dictionary<UIManagerKind, HelpBookManager.HelpUIReleaseCategory> Helps = new()
    {
        [UIManagerKind.STATUS] = HelpBookManager.HelpUIReleaseCategory.Status,
        [UIManagerKind.SKILL] = HelpBookManager.HelpUIReleaseCategory.Skill,
        [UIManagerKind.EQUIP] = HelpBookManager.HelpUIReleaseCategory.Equip,
        [UIManagerKind.AVATAR] = HelpBookManager.HelpUIReleaseCategory.Equip,
        [UIManagerKind.FRIEND] = HelpBookManager.HelpUIReleaseCategory.Friend,
        [UIManagerKind.PARTY] = HelpBookManager.HelpUIReleaseCategory.Party,
        [UIManagerKind.GUILD] = HelpBookManager.HelpUIReleaseCategory.Guild,
    };

    /// <summary>
    /// Registers the function that opens the window of an entry. If it returns null, other entries can be opened while the window is open.
    /// </summary>
    public static void AddEntry(UIManagerKind kind, Func<SceneObject?> open, int fromLevel = 0) =>
        entries.Add(kind, new(open, kind is UIManagerKind.EQUIP or UIManagerKind.ITEM_BAG or UIManagerKind.ACHIEVE or UIManagerKind.CASE_SELECT, fromLevel));

    /// <summary>
    /// Whether an entry has a window that is available at the character's level. The main screen leaves out all other entries.
    /// </summary>
    public static bool HasWindow(UIManagerKind kind) => entries.TryGetValue(kind, out var entry)
        && (!PlayerController.inst.Exists() || PlayerController.inst.playerStatus.level >= entry.FromLevel);

    /// <summary>Opens an entry if the character can do so now. If the entry has no window yet, the player is told so.</summary>
    public static void CreateUIManager(UIManagerKind in_kind)
    {
        var game = GameSystem.inst;
        if (PlayerController.inst is not { } player || NetManager.inst.isLoginWorking || HasToGetUp())
            return;
        if (game.nowWindowManager.Exists() && in_kind != UIManagerKind.LOG_OUT)
            return;
        if (!GetEnable(in_kind))
            game.nowWindowManager = Refuse(player) ?? game.nowWindowManager;
        else if (UIManager.mainMenuActive)
            Open(in_kind);
    }

    /// <summary>Whether the character is dead. If so, the player is told that the character must be revived first.</summary>
    public static bool HasToGetUp()
    {
        if (PlayerController.inst is not { isDead: true })
            return false;
        InformTextWindow.ShowText(StringTable.GetUpFirst, isDuplicationCheck: true);
        return true;
    }

    /// <summary>Opens an entry without checking the character's state.</summary>
    internal static void Open(UIManagerKind kind)
    {
        // Menu entries without a window. Opening them does nothing.
        if (kind is UIManagerKind.BLACK_LIST or UIManagerKind.MYPAGE or UIManagerKind.MANAGEMENT_MAIL or UIManagerKind.COLLECT_BOOK)
            return;
        if (!entries.TryGetValue(kind, out var entry))
        {
            NotOpenYet.Tell($"the window for {kind}");
            return;
        }
        var isRefused = entry.IsRestricted && SceneManager.inst.isStatusRestrictField;
        var window = isRefused ? OkDialog.Tell(StringTable.TableData.OfficialPvMenuUI22).Object : entry.Open();
        if (window.Exists())
            GameSystem.inst.nowWindowManager = window;
        if (!isRefused && Helps.TryGetValue(kind, out var help))
            HelpBookManager.inst?.HelpUpdateMessage((byte)help);
    }

    // Tells the player why a menu entry cannot be opened while the character is transformed or riding. In all other cases the grey button
    // is enough.
    static SceneObject? Refuse(PlayerController player)
    {
        if (!player.isTransformed && !player.isMountAction)
            return null;
        var reason = player.isTransformed ? StringTable.GetStringTable(StringTable.TableData.TransformUI1) : MountExec.getOffFirst;
        return OkDialog.Create(null, "", reason, DialogBase.BackgroundType.InvisibleButton).Object;
    }
}
