using static MainMenuExec.UIManagerKind;
using static StringTable.TableData;

/// <summary>A button that opens an entry of the main menu.</summary>
public sealed class MainMenuButton : ButtonControlBase<MainMenuButton>
{
    [field: Bound] public MainMenuExec.UIManagerKind menuType { get; }
    [field: Bound] public Image buttonImage { get; } = null!;
    [field: Bound] public Text? nameText { get; }

    /// <summary>Checks whether a menu entry can be opened now.</summary>
    public Func<MainMenuExec.UIManagerKind, bool>? menuEnableCheckFunc { get; set; }

    /// <summary>Whether the tutorial allows the button. It is false while the tutorial asks for another button.</summary>
    public bool tutorialMenuEnable { get; set; } = true;

    /// <summary>Whether the button reacts to clicks; if not, the button is grey.</summary>
    public bool buttonEnable
    {
        get;
        set
        {
            field = value;
            button.Shade(value, nameText);
        }
    } = true;

    public void SetText() => nameText?.Value = GetButtonName(menuType);

    public void CheckEnable()
    {
        if (menuEnableCheckFunc is { } canOpen)
            buttonEnable = tutorialMenuEnable && canOpen(menuType);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetText();
    }

    protected override void OnEnable() => CheckEnable();

    /// <summary>Name of a menu entry; empty for entries without a button.</summary>
    public static string GetButtonName(MainMenuExec.UIManagerKind type) => CaptionOf(type) is { } caption ? StringTable.GetStringTable(caption) : "";

    static StringTable.TableData? CaptionOf(MainMenuExec.UIManagerKind type) => type switch
    {
        STATUS => RenewalMainUI4,
        PROFILE => RenewalMainUI5,
        SKILL => RenewalMainUI6,
        EMOTION => RenewalMainUI7,
        CHAT_LOG => RenewalMainUI8,
        EQUIP => RenewalMainUI9,
        AVATAR => RenewalMainUI10,
        ITEM_BAG => RenewalMainUI3,
        BORNUS => RenewalMainUI11,
        FRIEND => RenewalMainUI12,
        MAIL => RenewalMainUI14,
        PARTY => RenewalMainUI15,
        GUILD => RenewalMainUI16,
        CONFIG => RenewalMainUI17,
        CHANNEL => RenewalMainUI18,
        HELP_BOOK => RenewalMainUI19,
        APPLY => RenewalMainUI20,
        ACHIEVE => RenewalMainUI21,
        QUEST => RenewalMainUI22,
        LOG_OUT => RenewalMainUI23,
        WEB_SHOP => RenewalMainUI2,
        SHOP_MAIL_BOX => RenewalMainUI1,
        STATUS_EFFECT => RenewalMainUI24,
        MANAGEMENT_MAIL => RenewalMainUI25,
        INFORMATION => RenewalMainUI26,
        COLLECT_BOOK => RenewalMainUI27,
        PET_COLLECTS => RenewalMainUI28,
        MONSTER_COLLECTS => RenewalMainUI29,
        CASE_SELECT => RenewalMainUI30,
        RANKING => RenewalMainUI44,
        RANKING2 => RenewalMainUI45,
        _ => null,
    };
}
