using System.Collections;
using static InventoryUseResponsePacket;
using static StringTable.TableData;

// Uses items from the shortcut bar. After each use, all items on the bar have a cooldown.
public partial class ShortCutManager
{
    /// <summary>Whether the player has used an item and the server has not responded yet.</summary>
    public bool isItemUsing { get; private set; }

    public static bool isPvRule => SceneManager.inst.currentField is { isPvRule: true };

    public void AllItemUseFlag(bool in_useFlag) => isItemUsing = in_useFlag;

    public TaskHandle? ItemUse(SkillTouchButtonController in_shortcutButton, Action<bool>? dest) =>
        in_shortcutButton.itemInstance is { } item ? ItemUse(item.uid, item.element, dest) : null;

    /// <summary>Uses an item. The callback receives whether it worked. Without a response there is no callback.</summary>
    public TaskHandle ItemUse(long itemUid, ItemElement itemElement, Action<bool>? dest) => StartTask(ItemUseTask(itemUid, itemElement, dest));

    IEnumerator ItemUseTask(long itemUid, ItemElement itemElement, Action<bool>? dest)
    {
        Result? result = null;
        yield return CommonApi.InventoryUseStart(answer => result = answer, itemUid);
        isItemUsing = false;
        if (result is null)
            yield break;
        switch (result)
        {
            case Result.NG:
                Chat.AddSystemMessage(StringTable.GetStringTable(ShortcutItemUseUI2));
                break;
            case Result.NG_NON:
                Chat.AddSystemMessage(StringTable.GetStringTable(ShortcutItemUseUI3));
                // The shortcut bar still showed an item that the player no longer has. Without this update, auto-play would try to use it
                // again and again.
                StartTask(AllItemShortCutUpdate());
                break;
            case Result.OK:
                Chat.AddSystemMessage(StringTable.GetStringTable(ShortcutItemUseUI6, itemElement.fullName, 1));
                CountDown(itemUid);
                GameSystem.inst.questData.UpdateCollectDiff(itemElement.itemNo, -1);
                ItemWaits.Begin(itemElement);
                ItemAllSetCoolTime(itemElement, Clock.Now, isPvRule);
                break;
        }
        dest?.Invoke(result == Result.OK);
    }

    void CountDown(long itemUid)
    {
        foreach (var group in (ShortcutGroup?[])[normalShortcut, hiddenShortcut, transformShortcut])
        {
            if (group?.GetRegistedItemInstance(itemUid) is { amount: > 0 } item)
                item.amount--;
        }
        // The other pages of the shortcut bar take their amounts from the cached list of the bag's items, so the list is updated as well.
        var at = Array.FindIndex(m_ItemList ?? [], pile => pile.itemUniqueNo == itemUid);
        var isGone = at < 0 || --m_ItemList![at].itemCount < 1;
        foreach (var button in AllButtons(ShortcutKind.Item).Where(button => button.itemInstance?.uid == itemUid))
            button.ShowAmount();
        // The next stack of the same item takes over the slot on the shortcut bar.
        if (isGone)
            StartTask(AllItemShortCutUpdate());
    }

    /// <summary>
    /// Starts the cooldown of all items that are ready. Each item has its own cooldown, but at most that of the used item.
    /// </summary>
    public void ItemAllSetCoolTime(ItemElement used, double sTime, bool isPvRule)
    {
        var longest = CoolTimeOf(used, isPvRule);
        foreach (var item in itemIncludeShortcuts.SelectMany(group => group.items))
        {
            if (item.CoolEndTime <= sTime)
                item.StartCoolTimeCount(Math.Min(CoolTimeOf(item.element, isPvRule), longest));
        }
    }

    static double CoolTimeOf(ItemElement item, bool isPvRule)
    {
        // Some rooms, such as battles for a fort, set the cooldown of all items.
        if (GameSystem.inst.dungeonController?.itemCoolTime is { } time)
            return time;
        if (isPvRule)
            return item.cooltime * Constants.pvItemUsedCoolTime;
        return item.cooltime > 0 ? item.cooltime : Constants.itemUsedCoolTime;
    }
}
