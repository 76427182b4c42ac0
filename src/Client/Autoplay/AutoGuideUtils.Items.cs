namespace Morvik.AutoGuide;

// Uses items from the shortcut bar during auto-play.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Uses a suitable item from one of the buttons, if it is not on cooldown. Returns false if there is none. If the item would have no
    /// effect, it is not used, but the result is still true.
    /// </summary>
    /// <param name="owner">Character that uses the item.</param>
    /// <param name="bar">Shortcut bar to which the buttons belong.</param>
    /// <param name="buttons">Buttons to search.</param>
    /// <param name="isWanted">Returns whether the item with the given ID is suitable.</param>
    /// <param name="misfit">Rates how unsuitable an item is; the item with the lowest value is used. If null, the first item is
    /// used.</param>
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
