namespace Morvik.AutoGuide;

// What is used out of the bag.
public static partial class AutoGuideUtils
{
    /// <summary>Uses the first item on some buttons that fits and is ready. False when there is none; what would be wasted is kept.</summary>
    public static bool UseItem(PlayerController owner, ShortCutManager bar, SkillTouchButtonController[] buttons, Predicate<int> isWanted)
    {
        if (Array.Find(buttons, button => button is { kind: ShortcutKind.Item, notUseButton: false, itemInstance: { IsReadyInput: true } item } && isWanted(item.element.itemNo))
            is not { } found)
            return false;
        if (ItemUtil.UseCheckRecoveryItem(found.itemInstance!.element, owner.isHPMax, owner.isSPMax) != ItemUtil.UseRecoveryItemState.OK)
            return true;
        bar.AllItemUseFlag(true);
        bar.ItemUse(found, null);
        return true;
    }
}
