/*
 * Gives the icon kinds in its table their texture, place in the row and mark. OnAddIcon ignores a
 * kind without an entry, while sorting and marking index the table directly and rely on one. The
 * panel shows the highest mark among its icons, so the order of the enum matters.
 */
using static MenuIconDatas;

public partial class MenuIconPanel
{
    /// <summary>How much an icon wants to be seen.</summary>
    public enum InformMarkType { None, Normal, LoginBonus }

    /// <param name="sortID">Lower ones stand first.</param>
    public readonly record struct IconSetting(string textureName, byte sortID, InformMarkType informMarkType);

    /// <summary>
    /// Equal numbers are ordered by creation. Removing an icon with Mail's number, 10, leaves a
    /// temporary gap; HomeReturn, with 2, leaves none.
    /// </summary>
    static readonly Dictionary<IconKind, IconSetting> iconSettingDict = new()
    {
        [IconKind.Mail] = new("Mail", 10, InformMarkType.Normal),
        [IconKind.Apply] = new("exclamationMark", 10, InformMarkType.Normal),
        [IconKind.Achieve] = new("BookIcon", 10, InformMarkType.Normal),
        [IconKind.FreeGacha] = new("presentbox", 10, InformMarkType.Normal),
        [IconKind.Sale] = new("SaleIcon", 10, InformMarkType.Normal),
        [IconKind.LevelUp] = new("lvup", 10, InformMarkType.Normal),
        [IconKind.EmotionShortCutOn] = new("emo_mode", 0, InformMarkType.Normal),
        [IconKind.EmotionShortCutOff] = new("emo_mode_2", 0, InformMarkType.None),
        [IconKind.HomeReturn] = new("Return", 2, InformMarkType.None),
        [IconKind.QuestAccept] = new("QueCheck", 3, InformMarkType.None),
        [IconKind.LoginBonus] = new("login_stamp", 20, InformMarkType.LoginBonus),
        [IconKind.QuestReport] = new("QueIcon", 10, InformMarkType.Normal),
        [IconKind.ChatRoom] = new("GrpChatMark", 10, InformMarkType.None),
    };
}
