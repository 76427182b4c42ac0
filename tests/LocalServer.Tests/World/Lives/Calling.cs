using static ItemElement;

namespace LocalServer;

/// <summary>What somebody wants to become: the jobs one after the other, the weapon, and the values that grow with each level.</summary>
public sealed record Calling(string Name, int[] Jobs, NewItemSubKind Weapon, Arms Arms, StatusPoints Points)
{
    public static readonly Calling Blade = new("Blade", [2, 12, 22, 42], NewItemSubKind.SWORD, Fighter.Sword, new(0, 2, 0, 0, 1));
    public static readonly Calling Archer = new("Archer", [3, 13, 23, 43], NewItemSubKind.TWO_HAND_BOW, new(9, (21, 1.1)), new(0, 2, 0, 0, 1));
    public static readonly Calling Mage = new("Mage", [4, 14, 24, 44], NewItemSubKind.CANE, new(8, (31, 1.05)), new(0, 0, 2, 0, 1));

    public static readonly Calling[] All = [Blade, Archer, Mage];
}
