using Bag = InventoryListResponsePacket.Bag;

// What equipment is worth at a level of upgrade. Gains are cut to whole numbers, not rounded.
public partial class CommonUtil
{
    const int RefiningsToDouble = 20;

    /// <summary>For the battle power of a character, which looks at the lower and upper values alone.</summary>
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

    /// <summary>The same against monsters.</summary>
    public static void CalcClothParamToMob(ItemElement element, int upgradeCount, out int def, out int mdef) =>
        (def, mdef) = Upgrade(element, element.defToMob, element.mdefToMob, upgradeCount);

    /// <summary>What clothes and jewels add to the life and the spirit of their wearer.</summary>
    public static (int hp, int sp) CalcLifeParam(ItemElement element, int upgradeCount) =>
        (element.adjustHP + Gain(element.upgHpUpVal, upgradeCount), element.adjustSP + Gain(element.upgSpUpVal, upgradeCount));

    /// <summary>Puts an item at a level of upgrade, with the values that belong to it.</summary>
    public static void UpdateEquipParam(ref Bag item, int upgradePoint)
    {
        item.upgrade_count = upgradePoint;
        UpdateEquipParam(ref item);
    }

    /// <summary>Works out what an item gives as it is now. Past its last level it goes on growing as before.</summary>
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

    /// <summary>Each refining adds a twentieth to what an item gives, and one point at least.</summary>
    public static int Refined(int value, int refinings) =>
        value + Math.Max((value * refinings + RefiningsToDouble - 1) / RefiningsToDouble, value > 0 ? refinings : 0);

    static int Gain(float perLevel, int upgradeCount) => (int)((upgradeCount - 1) * (double)perLevel);

    // Clothes that do not protect from something never learn it.
    static (int, int) Upgrade(ItemElement element, int def, int mdef, int upgradeCount) =>
        (def == 0 ? 0 : def + Gain(element.upgPhysicUpVal, upgradeCount), mdef == 0 ? 0 : mdef + Gain(element.upgMagicUpVal, upgradeCount));

    // A weapon without an upper value has none of this kind, and gets none.
    static (int, int) Upgrade(int lower, int upper, int gain) => upper == 0 ? (lower, upper) : (lower + gain, upper + gain);
}
