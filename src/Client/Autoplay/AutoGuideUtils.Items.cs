namespace Morvik.AutoGuide;

// What is used out of the bag.
public static partial class AutoGuideUtils
{
    /// <summary>Uses an item on some buttons that fits and is ready. False when there is none; what would be wasted is kept.</summary>
    /// <param name="owner">Who uses it.</param>
    /// <param name="bar">The bar to which the buttons belong.</param>
    /// <param name="buttons">The buttons.</param>
    /// <param name="isWanted">Which items fit.</param>
    /// <param name="misfit">How badly; without it the first one is taken.</param>
    public static bool UseItem(PlayerController owner, ShortCutManager bar, SkillTouchButtonController[] buttons,
        Predicate<int> isWanted, Func<ItemElement, long>? misfit = null)
    {
        var fitting = buttons.Where(button => button is { kind: ShortcutKind.Item, notUseButton: false, itemInstance: { IsReadyInput: true } item }
            && isWanted(item.element.itemNo));
        if (fitting.MinBy(button => misfit?.Invoke(button.itemInstance!.element) ?? 0) is not { } found)
            return false;
        if (ItemUtil.UseCheckRecoveryItem(found.itemInstance!.element, owner.isHPMax, owner.isSPMax) != ItemUtil.UseRecoveryItemState.OK)
            return true;
        bar.AllItemUseFlag(true);
        bar.ItemUse(found, null);
        return true;
    }
}
