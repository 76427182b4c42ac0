using System.Collections;
using static InventoryUseResponsePacket;
using static StringTable.TableData;

// Uses items from the bar. After one, all have to wait.
public partial class ShortCutManager
{
    /// <summary>The server has not answered the last use yet.</summary>
    public bool isItemUsing { get; private set; }

    public static bool isPvRule => SceneManager.inst.currentField is { isPvRule: true };

    public void AllItemUseFlag(bool in_useFlag) => isItemUsing = in_useFlag;

    public TaskHandle? ItemUse(SkillTouchButtonController in_shortcutButton, Action<bool>? dest) =>
        in_shortcutButton.itemInstance is { } item ? ItemUse(item.uid, item.element, dest) : null;

    /// <summary>Calls back with whether it was used, unless there is no answer.</summary>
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
                // The bar was wrong about it, and auto-play would try it for ever.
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
        // The next page counts by this list.
        var at = Array.FindIndex(m_ItemList ?? [], pile => pile.itemUniqueNo == itemUid);
        var isGone = at < 0 || --m_ItemList![at].itemCount < 1;
        foreach (var button in AllButtons(ShortcutKind.Item).Where(button => button.itemInstance?.uid == itemUid))
            button.ShowAmount();
        // The next pile takes over.
        if (isGone)
            StartTask(AllItemShortCutUpdate());
    }

    /// <summary>Lets every item that is ready wait, each as long as its own kind asks, but the others no longer than the one that was used.</summary>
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
        // Forts are fields for fights between players, and have a wait of their own.
        if (GameSystem.inst.dungeonController?.itemCoolTime is { } time)
            return time;
        if (isPvRule)
            return item.cooltime * Constants.pvItemUsedCoolTime;
        return item.cooltime > 0 ? item.cooltime : Constants.itemUsedCoolTime;
    }
}
