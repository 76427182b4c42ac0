/*
 * Gives each status type its title and icon name, so that the preview and the status popup label
 * their rows alike. A new type needs a case in both switches, or it gets empty strings.
 */
using static StringTable.TableData;

namespace GELM;

/// <summary>Names, icons and values of a guardian's status, such as attack and defence.</summary>
public static class GuildGuardianStatus
{
    public enum StatusType { Hp, Atk, MAtk, Def, MDef, Cri }

    /// <summary>
    /// Follows the numeric order of the enum, and the preview adds its rows in this order, so
    /// moving an enum member moves its row.
    /// </summary>
    public static readonly StatusType[] all = Enum.GetValues<StatusType>();

    public static string GetTitleText(StatusType type) => type switch
    {
        StatusType.Hp => StringTable.GetStringTable(StatusStrUI1),
        StatusType.Atk => StringTable.GetStringTable(StatusStrUI7),
        StatusType.MAtk => StringTable.GetStringTable(StatusStrUI8),
        StatusType.Def => StringTable.GetStringTable(StatusStrUI9),
        StatusType.MDef => StringTable.GetStringTable(StatusStrUI10),
        StatusType.Cri => StringTable.GetStringTable(StatusMainUI21),
        _ => "",
    };

    public static string GetMainSpriteAtlasName(StatusType type) => type switch
    {
        StatusType.Hp => "status_hp",
        StatusType.Atk => "status_ATK",
        StatusType.MAtk => "status_MATK",
        StatusType.Def => "status_DEF",
        StatusType.MDef => "status_MDEF",
        StatusType.Cri => "status_HIT",
        _ => "",
    };
}
