using System.Runtime.CompilerServices;

/// <summary>The player's shortcut bar: its contents, the displayed page and the use of its buttons.</summary>
[HookOrder(Update = -5)]
public sealed partial class ShortCutManager : Component
{
    /// <summary>ID of the job whose skills are reserved for staff members.</summary>
    public const int GM_JOB_ID = 255;

    const float EQLIST_UPDATE_INTERVAL = 30;

    SkillTouchButtonController[]? _shortcutControllers, _hiddenShortcutControllers;
    EquipListResponsePacket? m_EqListPacket;
    InventoryListResponsePacket.Bag[]? m_ItemList;
    double m_EqListUpdateInterval;
    bool m_EqListUpdate;

    /// <summary>
    /// Whether the player's own shortcut bars are completely loaded. Incomplete ones must not overwrite those on the server.
    /// </summary>
    bool isOwn;

    public static ShortCutManager? m_inst { get => field.Exists() ? field : null; private set; }

    public static int standardPageMaxNum => Constants.shortcutPageMaxWithCourses;
    public static int standardSlotMaxNum => Constants.shortcutSlotMaxWithCourses;
    public static int standardTotalSlotNum => standardPageMaxNum * standardSlotMaxNum;
    public static int hiddenSlotMaxNum => HiddenActions.Length + hiddenItemNos.Count();

    /// <summary>Controllers of the shortcut bar's buttons, one per slot.</summary>
    public SkillTouchButtonController[] shortcutControllers => _shortcutControllers ??= CreateControllers(standardSlotMaxNum);

    /// <summary>Controllers for actions without a visible button, such as the healing items that auto-play uses.</summary>
    public SkillTouchButtonController[] hiddenShortcutControllers => _hiddenShortcutControllers ??= CreateControllers(hiddenSlotMaxNum);

    public ChangeTouchButtonController changeController { get; } = new();

    /// <summary>Raised with the page's index when the contents of the buttons change.</summary>
    public GameEvent<int> onUpdateShortCut { get; } = new();

    public ShortcutGroup normalShortcut { get; private set; } = ShortcutGroup.CreateNormalShortcut();
    public ShortcutGroup emotionShortcut { get; private set; } = ShortcutGroup.CreateEmotionShortcut();
    public ShortcutGroup hiddenShortcut { get; private set; } = ShortcutGroup.CreateHiddenShortcut();

    /// <summary>Shortcut bar for the player's other shape during a transformation; null otherwise.</summary>
    public ShortcutGroup? transformShortcut { get; private set; }

    public ShortcutGroup[] skillIncludeShortcuts => [normalShortcut, hiddenShortcut];
    public ShortcutGroup[] itemIncludeShortcuts => skillIncludeShortcuts;
    public ShortcutGroup[] skillCheckShortcuts => isFixed ? [hiddenShortcut] : skillIncludeShortcuts;

    /// <summary>
    /// ID of the character whose shortcut bar on this device is identical to the one on the server; 0 for none. For other characters, the
    /// bar is loaded from the server.
    /// </summary>
    public int loginCharaNo { get; private set; }

    /// <summary>Whether the map, a battle or a transformation prescribes the contents of the shortcut bar.</summary>
    public bool isFixed => isTempShortcut || Mode == ShortcutMode.Transform;
    public bool isTempShortcut { get; private set; }

    /// <summary>Whether healing items are forbidden on this map.</summary>
    public bool IsRecoveryInvalidField { get; private set; }

    /// <summary>Whether items from the bag cannot be used.</summary>
    public bool ShortcutItemUnavailable { get; set; }

    /// <summary>Whether the player only watches a battle.</summary>
    public bool IsPvpWatching
    {
        get;
        set
        {
            field = value;
            NetManager.inst.isDamageAnnul = value;
        }
    }

    static ConstData Constants => GlobalResources.instance.constData;
    static GlobalResources Tables => GlobalResources.instance;

    protected override void OnCreate()
    {
        m_inst = this;
        ItemWaits.Clear();
    }

    protected override void OnStart() => ShowSettings();

    protected override void OnUpdate()
    {
        foreach (var button in shortcutControllers)
            button.Update();
        foreach (var button in hiddenShortcutControllers)
            button.Update();
        if (!m_EqListUpdate || !NetManager.inst.isLogin)
            return;
        m_EqListUpdateInterval -= Clock.Delta;
        if (m_EqListUpdateInterval <= 0)
            StartTask(FetchEquipList());
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => m_inst?.ResetShortcutButton());

    /// <summary>Empties the shortcut bar when the character leaves the game.</summary>
    public void ResetShortcutButton()
    {
        foreach (var button in shortcutControllers)
            button.ButtonReset();
        ShowFirstPage();
        loginCharaNo = 0;
        CreateGroups();
    }

    void CreateGroups()
    {
        isOwn = false;
        normalShortcut = ShortcutGroup.CreateNormalShortcut();
        emotionShortcut = ShortcutGroup.CreateEmotionShortcut();
        hiddenShortcut = ShortcutGroup.CreateHiddenShortcut();
    }

    static SkillTouchButtonController[] CreateControllers(int count) =>
        [.. Enumerable.Range(1, count).Select(number => new SkillTouchButtonController((byte)number))];
}
