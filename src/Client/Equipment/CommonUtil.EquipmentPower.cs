using Bag = InventoryListResponsePacket.Bag;

// Calculates the values of equipment at an upgrade level. Increases are rounded down to whole numbers.
public partial class CommonUtil
{
    const int RefiningsToDouble = 20;

    /// <summary>Calculates a weapon's minimum and maximum attack values, which count for the character's combat power.</summary>
    public static void BattleCalcWeaponPower(
        out int dst_phys_min_atk, out int dst_phys_max_atk, out int dst_mag_min_atk, out int dst_mag_max_atk, ItemElement item, FullItemInfo itemdata)
    {
        var level = Math.Max(0, itemdata.build_lv - 1);
        (dst_phys_min_atk, dst_phys_max_atk) = Upgrade(Math.Max(0, item.atkToPlayer), Math.Max(0, item.atkToMob), (int)(item.upgPhysicUpVal * level));
        (dst_mag_min_atk, dst_mag_max_atk) = Upgrade(Math.Max(0, item.matkToPlayer), Math.Max(0, item.matkToMob), (int)(item.upgMagicUpVal * level));
    }

    public static void BattleCalcArmorPower(out int dst_phys_val, out int dst_mag_val, ItemElement item, FullItemInfo itemdata)
    {
        var level = Math.Max(0, itemdata.build_lv - 1);
        dst_phys_val = item.defToPlayer + (int)(item.upgPhysicUpVal * level);
        dst_mag_val = item.mdefToPlayer + (int)(item.upgMagicUpVal * level);
    }

    public static void CalcWeaponParam(ItemElement element, int upgrade_count, out int min_atk, out int max_atk, out int min_matk, out int max_matk)
    {
        (min_atk, max_atk) = Upgrade(element.atkToPlayer, element.atkToMob, Gain(element.upgPhysicUpVal, upgrade_count));
        (min_matk, max_matk) = Upgrade(element.matkToPlayer, element.matkToMob, Gain(element.upgMagicUpVal, upgrade_count));
    }

    public static void CalcClothParam(ItemElement element, int upgradeCount, out int def, out int mdef) =>
        (def, mdef) = Upgrade(element, element.defToPlayer, element.mdefToPlayer, upgradeCount);

    /// <summary>Calculates the defence of armour against monsters at an upgrade level.</summary>
    public static void CalcClothParamToMob(ItemElement element, int upgradeCount, out int def, out int mdef) =>
        (def, mdef) = Upgrade(element, element.defToMob, element.mdefToMob, upgradeCount);

    /// <summary>Hit points and skill points (SP, the game's mana) that armour and jewellery add to their owner.</summary>
    public static (int hp, int sp) CalcLifeParam(ItemElement element, int upgradeCount) =>
        (element.adjustHP + Gain(element.upgHpUpVal, upgradeCount), element.adjustSP + Gain(element.upgSpUpVal, upgradeCount));

    /// <summary>Sets the upgrade level of an item and recalculates its values.</summary>
    public static void UpdateEquipParam(ref Bag item, int upgradePoint)
    {
        item.upgrade_count = upgradePoint;
        UpdateEquipParam(ref item);
    }

    /// <summary>
    /// Recalculates the values of an item from its upgrades and refinements. Levels beyond the normal maximum (limit break) count like
    /// ordinary ones.
    /// </summary>
    public static void UpdateEquipParam(ref Bag item)
    {
        var level = item.upgrade_count + item.limitOverData.limitOverLevel;
        var refinings = item.refineData.refineLevel;
        if (item.itemElement is { isWeapon: true } weapon)
        {
            CalcWeaponParam(weapon, level, out var atkToPlayer, out var atkToMob, out var matkToPlayer, out var matkToMob);
            item.atkToPlayer = Refined(atkToPlayer);
            item.atkToMob = Refined(atkToMob);
            item.matkToPlayer = Refined(matkToPlayer);
            item.matkToMob = Refined(matkToMob);
        }
        else if (item.itemElement is { isArmor: true } armour)
        {
            CalcClothParam(armour, level, out var defToPlayer, out var mdefToPlayer);
            CalcClothParamToMob(armour, level, out var defToMob, out var mdefToMob);
            item.defToPlayer = Refined(defToPlayer);
            item.mdefToPlayer = Refined(mdefToPlayer);
            item.defToMob = Refined(defToMob);
            item.mdefToMob = Refined(mdefToMob);
        }

        int Refined(int value) => CommonUtil.Refined(value, refinings);
    }

    /// <summary>Returns a value after refining. Each refinement level adds a twentieth of the value, and at least one point.</summary>
    public static int Refined(int value, int refinings) =>
        value + Math.Max((value * refinings + RefiningsToDouble - 1) / RefiningsToDouble, value > 0 ? refinings : 0);

    static int Gain(float perLevel, int upgradeCount) => (int)((upgradeCount - 1) * (double)perLevel);

    // Armour that lacks physical or magical defence does not gain it through upgrades.
    static (int, int) Upgrade(ItemElement element, int def, int mdef, int upgradeCount) =>
        (def == 0 ? 0 : def + Gain(element.upgPhysicUpVal, upgradeCount), mdef == 0 ? 0 : mdef + Gain(element.upgMagicUpVal, upgradeCount));

    // If the maximum value is 0, the weapon has no attack of this type (physical or magical), and gains none through upgrades.
    static (int, int) Upgrade(int lower, int upper, int gain) => upper == 0 ? (lower, upper) : (lower + gain, upper + gain);
}
