/*
 * Turns an item element's attack or defence values into short text. SplitsParams picks the layout
 * for both public methods: either a line against players and one against monsters, or a line for
 * each value against players. The ParamLine overloads return an empty string or text ending in a
 * line break, so their results can be joined and the callers trim the end.
 */
using SystemExtension.GameNumber;
using static StringTable;

// What equipment is worth, in a line or two.
public partial class CommonUtilBase
{
    // Attack values of 1 are those of weapons that have none against such an opponent.
    public static string GetWeaponParamText(ItemElement ele) => (SplitsParams
        ? ParamLine(TableData.ParamName_ToPlayerPrefix, TableData.ParamName_ATK_Short, ele.atkToPlayer, TableData.ParamName_MATK_Short, ele.matkToPlayer, least: 2)
            + ParamLine(TableData.ParamName_ToMonsterPrefix, TableData.ParamName_ATK_Short, ele.atkToMob, TableData.ParamName_MATK_Short, ele.matkToMob, least: 2)
        : ParamLine(TableData.StatusMainUI17, ele.atkToPlayer) + ParamLine(TableData.StatusMainUI18, ele.matkToPlayer)).TrimEnd();

    /// <summary>
    /// The split layout reads the added defence, the plain one the total against players. With a
    /// least of 1, values of zero or less are left out.
    /// </summary>
    public static string GetClothParamText(ItemElement ele) => (SplitsParams
        ? ParamLine(TableData.ParamName_ToPlayerPrefix, TableData.ParamName_DEF_Short, ele.addDefToPlayer, TableData.ParamName_MDEF_Short, ele.addMdefToPlayer, least: 1)
            + ParamLine(TableData.ParamName_ToMonsterPrefix, TableData.ParamName_DEF_Short, ele.addDefToMob, TableData.ParamName_MDEF_Short, ele.addMdefToMob, least: 1)
        : ParamLine(TableData.StatusMainUI19, ele.defToPlayer) + ParamLine(TableData.StatusMainUI20, ele.mdefToPlayer)).TrimEnd();

    private static bool SplitsParams => GlobalResources.instance.constData.GetValue("EnableSplitEquipSpecialUpgrade", false);

    private static string ParamLine(TableData name, int value) => value == 0 ? "" : $"{GetStringTable(name)}:{value}\n";

    private static string ParamLine(TableData prefix, TableData name, int value, TableData magicName, int magicValue, int least)
    {
        // With a least of 2, the values 120 and 1 give a line with 120 alone, while 1 and 1 give
        // no line, so the prefix never stands by itself.
        if (value < least && magicValue < least)
            return "";
        // The no-break space keeps both values on one row; if it ends the text, TrimEnd removes it
        // too.
        var first = value < least ? "" : $"{GetStringTable(name)}:{value.AtkText()}\u00A0";
        var second = magicValue < least ? "" : $"{GetStringTable(magicName)}:{magicValue.AtkText()}";
        return $"{GetStringTable(prefix)}{first}{second}\n";
    }
}
