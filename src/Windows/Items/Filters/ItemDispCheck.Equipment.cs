/*
 * Defines the checks for weapons and armour. WeaponGroup and ArmorGroup cover a whole kind, while
 * the others add a SpecialKind, which IsFilled tests with ItemList.IsOf. EquipmentGroups gives
 * them in display order, and the list behind AllGroups takes them from there.
 */
using static ItemElement.NewItemKind;
using static StringTable.TableData;

// Weapons and armour.
public partial class ItemDispCheck
{
    public static DetailFilteringElement WeaponGroup => new(Text(ItemBagMenuUI7), FilteringArea.wepKind, Category.wep, WEAPON);

    /// <summary>
    /// The argument is named in order to skip subKinds, which stays null and so sets no limit.
    /// </summary>
    public static DetailFilteringElement NormalWeaponGroup =>
        new(Text(ItemBagMenuUI51), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.NormalEquip]);

    /// <summary>
    /// Left out of AllGroups if the item data has no weapon of this special kind.
    /// </summary>
    public static DetailFilteringElement RuneWeaponGroup => new(Text(CommonCaseUI4), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.Rune]);

    public static DetailFilteringElement AstraWeaponGroup => new(Text(CommonCaseUI5), FilteringArea.wep, Category.wep, WEAPON, specialKinds: [SpecialKind.Astra]);

    public static DetailFilteringElement ArmorGroup => new(Text(ItemBagMenuUI8), FilteringArea.aromorKind, Category.aromor, ARMOR);

    public static DetailFilteringElement NormalArmorGroup =>
        new(Text(ItemBagMenuUI51), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.NormalEquip]);

    public static DetailFilteringElement RuneArmorGroup => new(Text(CommonCaseUI4), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Rune]);

    public static DetailFilteringElement AstraArmorGroup => new(Text(CommonCaseUI5), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Astra]);

    /// <summary>
    /// Regist is used for armour only; the weapons have no such check.
    /// </summary>
    public static DetailFilteringElement RegistArmorGroup => new(Text(CommonCaseUI12), FilteringArea.aromor, Category.aromor, ARMOR, specialKinds: [SpecialKind.Regist]);
}
