/*
 * Turns a kind of menu entry into its caption in two steps: CaptionOf picks the row of the string
 * table, and GetButtonName reads the text at each call, so nothing is cached here. Kinds without a
 * row give null and end as an empty string, not as an error.
 */
using static MainMenuExec.UIManagerKind;
using static StringTable.TableData;

public partial class MainMenuButton
{
    /// <summary>What an entry is called; empty for those that nobody opens.</summary>
    public static string GetButtonName(MainMenuExec.UIManagerKind type) => CaptionOf(type) is { } caption ? StringTable.GetStringTable(caption) : "";

    /// <summary>
    /// The rows do not follow the order of the entries, so a number cannot be computed: AVATAR is
    /// 10, but ITEM_BAG is 3 and RANKING is 44. A new entry needs its own line, or its name stays
    /// empty.
    /// </summary>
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
