using static ItemElement;

namespace Morvik.Filter;

/// <summary>
/// Accepts items of certain sub-types. The IDs of weapon and armour sub-types overlap, so each entry also contains which of the two it
/// means.
/// </summary>
public sealed class ItemSubKindFilter
{
    readonly List<(NewItemSubKind Kind, bool isWeapon)> _kindList = [];

    public ItemSubKindFilter AddKind(NewItemSubKind kind, bool isWeapon)
    {
        _kindList.Add((kind, isWeapon));
        return this;
    }

    public bool Check(ItemElement item) => _kindList.Contains((item.itemsubKind, item.isWeaponCategory));
}
