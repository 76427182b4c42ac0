using static ItemElement;

namespace LocalServer;

/// <summary>
/// Career of a simulated player: the jobs in their order, the weapon, and the status values that are raised with each level.
/// </summary>
public sealed record Calling(string Name, int[] Jobs, NewItemSubKind Weapon, Arms Arms, StatusPoints Points)
{
    public static readonly Calling Blade = new("Blade", [2, 12, 22, 42], NewItemSubKind.SWORD, Fighter.Sword, new(0, 2, 0, 0, 1));
    public static readonly Calling Archer = new("Archer", [3, 13, 23, 43], NewItemSubKind.TWO_HAND_BOW, new(9, (21, 1.1)), new(0, 2, 0, 0, 1));
    public static readonly Calling Mage = new("Mage", [4, 14, 24, 44], NewItemSubKind.CANE, new(8, (31, 1.05)), new(0, 0, 2, 0, 1));

    public static readonly Calling[] All = [Blade, Archer, Mage];

    /// <summary>
    /// This career with its fifth and sixth job, for which players get the materials only in dungeons.
    /// </summary>
    public Calling Grown => this with { Jobs = [.. Jobs, Jobs[^1] + 10, Jobs[^1] + 20] };

    /// <summary>Whether a character of this career can wear an item now and would benefit from it.</summary>
    public bool Fits(Character character, ItemElement kind, Server server) =>
        (kind.isWeapon || kind.isArmor) && kind.equipLv <= character.Level && Worth(kind) > 0 && Equipping.IsFor(character.Job, kind, server);

    /// <summary>
    /// Strength of an item when it is fully upgraded. Weapons of a type that this career does not use are rated very low.
    /// </summary>
    public double Worth(ItemElement kind)
    {
        CommonUtil.CalcWeaponParam(kind, kind.upgMaxLv, out _, out var attack, out _, out var magic);
        CommonUtil.CalcClothParamToMob(kind, kind.upgMaxLv, out var defence, out var magicDefence);
        return kind.isWeapon ? kind.itemsubKind == Weapon ? 100 + Math.Max(attack, magic) : kind.itemsubKind == NewItemSubKind.SWORD ? 1 : 0
            : 10 * (defence + magicDefence) + kind.adjustHP + (kind.isMountKeyItem ? 1 : 0);
    }
}
