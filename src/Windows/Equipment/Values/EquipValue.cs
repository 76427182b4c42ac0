using static InventoryListResponsePacket.RandomStatusType;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>One value of an item, such as its attack, beside the same value of the worn one.</summary>
/// <param name="before">Value of the worn item; null if there is nothing to compare with.</param>
public readonly record struct EquipValue(StringTable.TableData name, int now, int? before)
{
    static readonly (StringTable.TableData name, Func<Bag, ItemElement, int> read)[] values =
    [
        (ParamName_ATK_Short, (item, _) => item.atkToMob),
        (ParamName_MATK_Short, (item, _) => item.matkToMob),
        (ParamName_DEF_Short, (item, _) => item.defToMob),
        (ParamName_MDEF_Short, (item, _) => item.mdefToMob),
        (ParamName_HP_Short, (item, kind) => CommonUtil.CalcLifeParam(kind, Level(item)).hp + Own(item, STATUS_TYPE_HP)),
        (ParamName_SP_Short, (item, kind) => CommonUtil.CalcLifeParam(kind, Level(item)).sp + Own(item, STATUS_TYPE_SP)),
        (ParamName_STR_Short, (item, kind) => kind.adjustSTR + Awakened(item) + Own(item, STATUS_TYPE_STR)),
        (ParamName_INT_Short, (item, kind) => kind.adjustINT + Awakened(item) + Own(item, STATUS_TYPE_INT)),
        (ParamName_VIT_Short, (item, kind) => kind.adjustVIT + Awakened(item) + Own(item, STATUS_TYPE_VIT)),
        (ParamName_MEN_Short, (item, kind) => kind.adjustMEN + Awakened(item) + Own(item, STATUS_TYPE_MEN)),
        (ParamName_DEX_Short, (item, kind) => kind.adjustDEX + Awakened(item) + Own(item, STATUS_TYPE_DEX)),
    ];

    public int difference => now - (before ?? now);

    public static IEnumerable<EquipValue> Of(Bag item) => values.Select(value => new EquipValue(value.name, Read(value.read, item), null)).Where(value => value.now != 0);

    /// <summary>All values that at least one of the two items has. An empty equipment slot has none.</summary>
    public static IEnumerable<EquipValue> Compare(Bag item, Bag worn) => values
        .Select(value => new EquipValue(value.name, Read(value.read, item), Read(value.read, worn)))
        .Where(value => value.now != 0 || value.before != 0);

    /// <summary>
    /// Compares an item with the worn one that it would replace. Worn items, and those that cannot be worn, have nothing to compare with.
    /// </summary>
    public static IEnumerable<EquipValue> CompareWithWorn(Bag item, IEnumerable<Bag> bag, Equip.ConsumableEquipChecker equipChecker)
    {
        if (item.itemElement is not ({ isWeapon: true } or { isArmor: true }) || equipChecker.IsUsedEquip(item.itemUniqueNo))
            return Of(item);
        return Compare(item, CommonUtil.GetReplaced(item.itemElement, equipChecker.EquipList ?? new(), bag));
    }

    /// <summary>Additional value that the item was made with or took over from an echo.</summary>
    static int Own(Bag item, InventoryListResponsePacket.RandomStatusType type) =>
        (item.additional_status_array ?? []).Where(gain => gain.status_type == type).Sum(gain => gain.status_value);

    // Each awakening adds the same amount to all five attributes, such as strength.
    static int Awakened(Bag item) => item.arousalCount * item.tables.constData.arousalStatusUpValue;

    // Goods of a shop have no upgrade level yet and count as level 1.
    static int Level(Bag item) => Math.Max(item.upgrade_count, 1) + item.limitOverData.limitOverLevel;

    static int Read(Func<Bag, ItemElement, int> read, Bag item) => item.itemElement is { } kind && (kind.isWeaponCategory || kind.isArmorCategory) ? read(item, kind) : 0;
}
