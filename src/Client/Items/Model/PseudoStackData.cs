using Equip;
using static InventoryListResponsePacket;

/// <summary>Groups identical items into a single stack for display in lists, although the server stores each of them separately.</summary>
public class PseudoStackData(ConsumableEquipChecker? equipChecker)
{
    readonly List<Contents> stacks = [];

    public PseudoStackData() : this(new ConsumableEquipChecker())
    {
    }

    public ConsumableEquipChecker? equipChecker { get; set; } = equipChecker;

    public readonly record struct AddResult(bool isNew, Contents contents);

    /// <summary>A group of identical items that is shown as one stack.</summary>
    public sealed class Contents(Bag founder, InventoryType inventoryType)
    {
        ItemElement? _itemElement;

        /// <summary>Unique ID of the item that represents the stack.</summary>
        public long keyItemUniqueNo { get; } = founder.itemUniqueNo;

        public ItemElement? originItemElement { get; } = founder.itemElement;
        public InventoryType inventoryType { get; } = inventoryType;
        public List<Bag> allItemList { get; } = [founder];

        /// <summary>Copy of the item's table record, with a maximum stack size that is large enough for the group.</summary>
        public ItemElement? itemElement
        {
            get
            {
                _itemElement ??= originItemElement?.Clone();
                _itemElement?.maxStack = allItemList.Count;
                return _itemElement;
            }
        }

        /// <summary>Item that represents the whole stack in lists.</summary>
        public Bag pseudoItem => allItemList.FindIndex(item => item.itemUniqueNo == keyItemUniqueNo) is >= 0 and var at
            ? allItemList[at] with { dummyItemElement = itemElement, itemCount = allItemList.Count }
            : Bag.Default();
    }

    public void Clear() => stacks.Clear();

    /// <summary>Whether an item can be grouped with others, because it has not been changed individually.</summary>
    public virtual bool IsRegistable(Bag item)
    {
        if (item.locked || item.itemElement is not { } kind || !kind.isClone && kind.maxStack > 1)
            return false;
        var isInUse = equipChecker?.CheckConsumable(item.itemUniqueNo) is true;
        // Costumes that are worn or belong to a saved set stay separate, so that the remaining ones can still be sold.
        if (kind.isAvatar)
            return !isInUse;
        if (kind.isFurniture || kind.itemsubKind is ItemElement.NewItemSubKind.GEM_COUPON or ItemElement.NewItemSubKind.GACHA_TICKET_COUPON)
            return true;
        if (kind.isMateriaFlg)
            return IsUntouched(item);
        if (kind.isEquipItem)
            return !isInUse && IsUntouched(item);
        return item.growSoulOrbData is { isGrowSoulOrb: true, soulOrbLevel: < 1, soulOrbExp: < 1 };
    }

    /// <summary>Adds an item to the stack of identical items, or starts a new stack.</summary>
    public virtual AddResult Add(Bag item, InventoryType inventoryType)
    {
        var no = item.itemElement?.itemNo;
        var stack = stacks.Find(stack => stack.originItemElement?.itemNo == no && stack.inventoryType == inventoryType
            && stack.allItemList is [var first, ..] && ValuableItemFinder.CompareRandomStatus(item, first));
        if (stack is not null)
        {
            stack.allItemList.Add(item);
            return new(false, stack);
        }
        stack = new(item, inventoryType);
        stacks.Add(stack);
        return new(true, stack);
    }

    /// <param name="uniqueNo">Unique ID of the item that represents the stack.</param>
    /// <param name="isNest">Whether to search by the IDs of the other items in the stacks as well.</param>
    public virtual Contents? Find(long uniqueNo, bool isNest) => stacks.Find(stack => stack.keyItemUniqueNo == uniqueNo)
        ?? (isNest ? stacks.Find(stack => stack.allItemList.Exists(item => item.itemUniqueNo == uniqueNo)) : null);

    public virtual Contents? Find(Predicate<Contents>? predicate) => stacks.Find(predicate ?? (_ => true));

    public virtual List<Contents> FindAll(Predicate<Contents>? predicate) => stacks.FindAll(predicate ?? (_ => true));

    public virtual bool Remove(long uniqueNo) => stacks.RemoveAll(stack => stack.keyItemUniqueNo == uniqueNo) > 0;

    static bool IsUntouched(Bag item) => ValuableItemFinder.IsModified(item) == ValuableItemFinder.ModifiedType.None;
}
