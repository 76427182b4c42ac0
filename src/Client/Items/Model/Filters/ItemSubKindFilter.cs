using static ItemElement;

namespace Morvik.Filter;

/// <summary>Accepts items of some sub-kinds. Weapons and armour use the same numbers, so each entry says which of them it means.</summary>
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
