namespace Morvik.AutoGuide;

// Use of items during auto-play.
public static partial class AutoGuideUtils
{
    /// <summary>
    /// Uses a suitable item that is ready on one of the buttons. Returns false if there is none. An item that would be wasted is kept, and
    /// the result is true all the same.
    /// </summary>
    /// <param name="owner">Character that uses the item.</param>
    /// <param name="bar">Bar to which the buttons belong.</param>
    /// <param name="buttons">Buttons to search.</param>
    /// <param name="isWanted">Tells by item number whether an item is suitable.</param>
    /// <param name="misfit">Measures how badly an item fits; the best one is used. Without it, the first one is.</param>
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
