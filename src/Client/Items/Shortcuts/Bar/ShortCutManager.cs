using System.Runtime.CompilerServices;

/// <summary>The shortcut bar: what lies on it, what of that is seen now, and what happens when it is used.</summary>
[HookOrder(Update = -5)]
public sealed partial class ShortCutManager : Component
{
    /// <summary>The job whose skills are kept for those who run the game.</summary>
    public const int GM_JOB_ID = 255;

    const float EQLIST_UPDATE_INTERVAL = 30;

    SkillTouchButtonController[]? _shortcutControllers, _hiddenShortcutControllers;
    EquipListResponsePacket? m_EqListPacket;
    InventoryListResponsePacket.Bag[]? m_ItemList;
    double m_EqListUpdateInterval;
    bool m_EqListUpdate;

    /// <summary>The player's own bars are there as a whole. Less than that must not take their place on the server.</summary>
    bool isOwn;

    public static ShortCutManager? m_inst { get => field.Exists() ? field : null; private set; }

    public static int standardPageMaxNum => Constants.shortcutPageMaxWithCourses;
    public static int standardSlotMaxNum => Constants.shortcutSlotMaxWithCourses;
    public static int standardTotalSlotNum => standardPageMaxNum * standardSlotMaxNum;
    public static int hiddenSlotMaxNum => HiddenActions.Length + hiddenItemNos.Count();

    /// <summary>What the buttons of the bar do, slot by slot.</summary>
    public SkillTouchButtonController[] shortcutControllers => _shortcutControllers ??= CreateControllers(standardSlotMaxNum);

    /// <summary>The same for what is always ready and never seen, such as remedies that are taken by themselves.</summary>
    public SkillTouchButtonController[] hiddenShortcutControllers => _hiddenShortcutControllers ??= CreateControllers(hiddenSlotMaxNum);

    public ChangeTouchButtonController changeController { get; } = new();

    /// <summary>Raised with the page whenever the buttons show something else.</summary>
    public GameEvent<int> onUpdateShortCut { get; } = new();

    public ShortcutGroup normalShortcut { get; private set; } = ShortcutGroup.CreateNormalShortcut();
    public ShortcutGroup emotionShortcut { get; private set; } = ShortcutGroup.CreateEmotionShortcut();
    public ShortcutGroup hiddenShortcut { get; private set; } = ShortcutGroup.CreateHiddenShortcut();

    /// <summary>Only while the player is somebody else.</summary>
    public ShortcutGroup? transformShortcut { get; private set; }

    public ShortcutGroup[] skillIncludeShortcuts => [normalShortcut, hiddenShortcut];
    public ShortcutGroup[] itemIncludeShortcuts => skillIncludeShortcuts;
    public ShortcutGroup[] skillCheckShortcuts => isFixed ? [hiddenShortcut] : skillIncludeShortcuts;

    /// <summary>The character whose bar is known here as on the server; 0 for none. Without a bar of its own a character gets the server's.</summary>
    public int loginCharaNo { get; private set; }

    /// <summary>The field, a contest or a transformation says what lies on the bar.</summary>
    public bool isFixed => isTempShortcut || Mode == ShortcutMode.Transform;
    public bool isTempShortcut { get; private set; }

    /// <summary>No remedies may be taken in this field.</summary>
    public bool IsRecoveryInvalidField { get; private set; }

    /// <summary>Nothing of the bag may be used.</summary>
    public bool ShortcutItemUnavailable { get; set; }

    /// <summary>The player only watches a contest.</summary>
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

    /// <summary>Empties the bar, as at the end of a visit.</summary>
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
