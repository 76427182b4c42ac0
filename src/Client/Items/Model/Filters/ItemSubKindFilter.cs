using static ItemElement;

namespace Morvik.Filter;

/// <summary>Lets some sub-kinds pass. Weapons and armour share their numbers, so that each is marked.</summary>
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
