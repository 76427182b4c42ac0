using SystemExtension.GameNumber;
using static StringTable;

// Describes the values of equipment in lines of text. With EnableSplitEquipSpecialUpgrade, values against players and values against
// monsters are listed separately.
public partial class CommonUtil
{
    static bool SplitsParams => GlobalResources.instance.constData.enableSplitEquipSpecialUpgrade;

    /// <summary>
    /// Text with the attack values of an individual weapon (from the packet), of a weapon type (from the item table), or of both combined.
    /// </summary>
    public static string GetWeaponParamText(ItemInfoWeaponResponsePacket? packet, ItemElement? ele)
    {
        var level = packet is not null && ele is not null ? packet.inUpgradeCount : 1;
        var gain = Gain(ele?.upgPhysicUpVal ?? 0, level);
        var magicGain = Gain(ele?.upgMagicUpVal ?? 0, level);
        var atk = ele?.atkToPlayer ?? packet!.inAtkToPlayer;
        var matk = ele?.matkToPlayer ?? packet!.inMatkToPlayer;
        if (!SplitsParams)
            return (Line(TableData.StatusMainUI17, atk, gain) + Line(TableData.StatusMainUI18, matk, magicGain)).TrimEnd();
        var mobAtk = ele?.atkToMob ?? packet!.inAtkToMob;
        var mobMatk = ele?.matkToMob ?? packet!.inMatkToMob;
        return (Attack(TableData.ParamName_ToPlayerPrefix, atk, matk) + Attack(TableData.ParamName_ToMonsterPrefix, mobAtk, mobMatk)).TrimEnd();

        // An attack value of 1 means that the weapon has no attack of this type.
        string Attack(TableData prefix, int atk, int matk) => Line(prefix,
            atk < 2 ? "" : $"{GetStringTable(TableData.ParamName_ATK_Short)}:{(atk + gain).AtkText()}",
            matk < 2 ? "" : $"{GetStringTable(TableData.ParamName_MATK_Short)}:{(matk + magicGain).AtkText()}");
    }

    /// <summary>
    /// Text with the defence values of armour. With EnableSplitEquipSpecialUpgrade, they come from the item table and are not known for an
    /// individual piece.
    /// </summary>
    public static string GetClothParamText(ItemInfoClothingResponsePacket? packet, ItemElement? ele)
    {
        if (!SplitsParams)
            return (Line(TableData.StatusMainUI19, ele?.defToPlayer ?? packet!.inDefToPlayer)
                + Line(TableData.StatusMainUI20, ele?.mdefToPlayer ?? packet!.inMdefToPlayer)).TrimEnd();
        return ele is null ? "" : (Defence(TableData.ParamName_ToPlayerPrefix, ele.addDefToPlayer, ele.addMdefToPlayer)
            + Defence(TableData.ParamName_ToMonsterPrefix, ele.addDefToMob, ele.addMdefToMob)).TrimEnd();

        static string Defence(TableData prefix, int def, int mdef) => Line(prefix,
            def < 1 ? "" : $"{GetStringTable(TableData.ParamName_DEF_Short)}:{def.DefText()}",
            mdef < 1 ? "" : $"{GetStringTable(TableData.ParamName_MDEF_Short)}:{mdef.DefText()}");
    }

    /// <summary>Text with all status values that an item changes, one per line.</summary>
    public static string GetAllParamText(ItemElement ele)
    {
        (int Value, int Least, TableData Name)[] power = SplitsParams
            ?
            [
                (ele.atkToPlayer, 2, TableData.ParamName_AtkToPlayer), (ele.matkToPlayer, 2, TableData.ParamName_MatkToPlayer),
                (ele.atkToMob, 2, TableData.ParamName_AtkToMonster), (ele.matkToMob, 2, TableData.ParamName_MatkToMonster),
                (ele.defToPlayer, 1, TableData.ParamName_DefToPlayer), (ele.addDefToPlayer, 1, TableData.ParamName_AddDefToPlayer),
                (ele.mdefToPlayer, 1, TableData.ParamName_MdefToPlayer), (ele.addMdefToPlayer, 1, TableData.ParamName_AddMdefToPlayer),
                (ele.defToMob, 1, TableData.ParamName_DefToMonster), (ele.addDefToMob, 1, TableData.ParamName_AddDefToMonster),
                (ele.mdefToMob, 1, TableData.ParamName_MdefToMonster), (ele.addMdefToMob, 1, TableData.ParamName_AddMdefToMonster),
            ]
            :
            [
                (ele.atkToPlayer, 2, TableData.StatusMainUI17), (ele.matkToPlayer, 1, TableData.StatusMainUI18),
                (ele.defToPlayer, 1, TableData.StatusMainUI19), (ele.mdefToPlayer, 1, TableData.StatusMainUI20),
            ];
        return string.Concat(power.Where(param => param.Value >= param.Least)
                .Select(param => $"{GetStringTable(param.Name)}:{(SplitsParams ? param.Value.DigitText() : param.Value.ToString())}\n"))
            + Line(TableData.StatusStrUI1, ele.adjustHP) + Line(TableData.StatusStrUI2, ele.adjustSP)
            + Line(TableData.StatusMainUI12, ele.adjustSTR) + Line(TableData.StatusMainUI13, ele.adjustINT)
            + Line(TableData.StatusMainUI14, ele.adjustVIT) + Line(TableData.StatusMainUI15, ele.adjustMEN)
            + Line(TableData.StatusMainUI16, ele.adjustDEX);
    }

    /// <summary>
    /// Text with the attack and defence values of an item before and after a change. It has one line for each value that differs.
    /// </summary>
    public static string GetChangeText(InventoryListResponsePacket.Bag before, InventoryListResponsePacket.Bag after)
    {
        (TableData Name, int Before, int After)[] power =
        [
            (TableData.StatusMainUI17, before.atkToPlayer, after.atkToPlayer), (TableData.StatusMainUI18, before.matkToPlayer, after.matkToPlayer),
            (TableData.StatusMainUI19, before.defToPlayer, after.defToPlayer), (TableData.StatusMainUI20, before.mdefToPlayer, after.mdefToPlayer),
        ];
        return string.Join('\n', power.Where(param => param.Before != param.After).Select(param => $"{GetStringTable(param.Name)} {param.Before} → {param.After}"));
    }

    /// <summary>Name of an item, with its upgrade level if it can be upgraded.</summary>
    public static string FormatItemName(InventoryListResponsePacket.Bag item) => item.itemElement switch
    {
        null => "",
        { isWeapon: true } or { isArmor: true, isUpgradePossibleEquipType: true } => $"{item.itemElement.jpName} Lv{item.upgrade_count}",
        var other => other.jpName,
    };

    static string Line(TableData name, int value, int gain = 0) => value == 0 ? "" : $"{GetStringTable(name)}:{value + gain}\n";

    static string Line(TableData prefix, string first, string second) => first.Length + second.Length == 0
        ? ""
        : $"{GetStringTable(prefix)}{first}{(first.Length > 0 ? GameConstants.nonBreakSpace : "")}{second}\n";
}
