/// <summary>Opens what stands behind the entries of the main menu.</summary>
public static partial class MainMenuExec
{
    /// <param name="Open">Answers with the window that keeps other entries closed while it is there; one that does not want that answers with none.</param>
    /// <param name="IsRestricted">Fields in which nobody may change its character keep it closed.</param>
    /// <param name="FromLevel">Below this level it is not shown.</param>
    readonly record struct Entry(Func<SceneObject?> Open, bool IsRestricted, int FromLevel);

    static readonly Dictionary<UIManagerKind, Entry> entries = [];

    /// <summary>The page of help that a player has come to with an entry.</summary>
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

    /// <summary>Says what an entry opens: a window that closes the others off while it is there, or none.</summary>
    public static void AddEntry(UIManagerKind kind, Func<SceneObject?> open, int fromLevel = 0) =>
        entries.Add(kind, new(open, kind is UIManagerKind.EQUIP or UIManagerKind.ITEM_BAG or UIManagerKind.ACHIEVE or UIManagerKind.CASE_SELECT, fromLevel));

    /// <summary>Whether an entry leads anywhere yet. The main screen leaves out those that do not.</summary>
    public static bool HasWindow(UIManagerKind kind) => entries.TryGetValue(kind, out var entry)
        && (!PlayerController.inst.Exists() || PlayerController.inst.playerStatus.level >= entry.FromLevel);

    /// <summary>Opens an entry, if the character may do that now. One whose window is not there yet says so.</summary>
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

    /// <summary>Whether the player has fallen. Then he is told that all else has to wait.</summary>
    public static bool HasToGetUp()
    {
        if (PlayerController.inst is not { isDead: true })
            return false;
        InformTextWindow.ShowText(StringTable.GetUpFirst, isDuplicationCheck: true);
        return true;
    }

    /// <summary>Opens an entry whatever the character does at the moment.</summary>
    internal static void Open(UIManagerKind kind)
    {
        // These have no window.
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

    // A transformed player learns why. All others see a grey button.
    static SceneObject? Refuse(PlayerController player)
    {
        if (!player.isTransformed && !player.isMountAction)
            return null;
        var reason = player.isTransformed ? StringTable.TableData.TransformUI1 : StringTable.TableData.MountUI1;
        return OkDialog.Create(null, "", StringTable.GetStringTable(reason), DialogBase.BackgroundType.InvisibleButton).Object;
    }
}
