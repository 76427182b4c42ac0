using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>One thing that equipment gives, beside what the worn piece gives of it.</summary>
/// <param name="before">None when there is nothing to compare with.</param>
public readonly record struct EquipValue(StringTable.TableData name, int now, int? before)
{
    static readonly (StringTable.TableData name, Func<Bag, ItemElement, int> read)[] values =
    [
        (ParamName_ATK_Short, (item, _) => item.atkToMob),
        (ParamName_MATK_Short, (item, _) => item.matkToMob),
        (ParamName_DEF_Short, (item, _) => item.defToMob),
        (ParamName_MDEF_Short, (item, _) => item.mdefToMob),
        (ParamName_HP_Short, (item, kind) => CommonUtil.CalcLifeParam(kind, Level(item)).hp),
        (ParamName_SP_Short, (item, kind) => CommonUtil.CalcLifeParam(kind, Level(item)).sp),
        (ParamName_STR_Short, (_, kind) => kind.adjustSTR),
        (ParamName_INT_Short, (_, kind) => kind.adjustINT),
        (ParamName_VIT_Short, (_, kind) => kind.adjustVIT),
        (ParamName_MEN_Short, (_, kind) => kind.adjustMEN),
        (ParamName_DEX_Short, (_, kind) => kind.adjustDEX),
    ];

    public int difference => now - (before ?? now);

    public static IEnumerable<EquipValue> Of(Bag item) => values.Select(value => new EquipValue(value.name, Read(value.read, item), null)).Where(value => value.now != 0);

    /// <summary>All values that one of both items has. An empty item has none.</summary>
    public static IEnumerable<EquipValue> Compare(Bag item, Bag worn) => values
        .Select(value => new EquipValue(value.name, Read(value.read, item), Read(value.read, worn)))
        .Where(value => value.now != 0 || value.before != 0);

    /// <summary>The same with what would be taken off for it. What is worn already, or cannot be worn, has nothing beside it.</summary>
    public static IEnumerable<EquipValue> CompareWithWorn(Bag item, IEnumerable<Bag> bag, Equip.ConsumableEquipChecker equipChecker)
    {
        if (item.itemElement is not ({ isWeapon: true } or { isArmor: true }) || equipChecker.IsUsedEquip(item.itemUniqueNo))
            return Of(item);
        var kind = item.itemElement;
        var worn = equipChecker.EquipList?.inEquipItemList ?? [];
        return Compare(item, bag.FirstOrDefault(other => kind.isWeapon
            ? other.itemUniqueNo == worn.ElementAtOrDefault((int)EquipListResponsePacket.EquipParts.Right)
            : worn.Contains(other.itemUniqueNo) && other.itemElement is { isArmor: true } armor && armor.itemsubKind == kind.itemsubKind));
    }

    // A thing in a shop has no level yet.
    static int Level(Bag item) => Math.Max(item.upgrade_count, 1) + item.limitOverData.limitOverLevel;

    static int Read(Func<Bag, ItemElement, int> read, Bag item) => item.itemElement is { } kind && (kind.isWeaponCategory || kind.isArmorCategory) ? read(item, kind) : 0;
}
