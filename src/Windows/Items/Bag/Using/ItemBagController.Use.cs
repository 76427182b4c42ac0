/*
 * Takes an item from the menu command to the action that fits it. UseCommand picks one of two
 * variants; each blocks repeated calls, looks up the item, makes its own checks and then waits for
 * what Use returns, a coroutine or a dialog. Use tests season and waiting time before anything
 * specific to the item, and its first matching case wins, so special items must stand above the
 * general case at the end.
 */
using System.Collections;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Decides what happens when an item is used, and whether that is possible here and now.
public partial class ItemBagController
{
    const string UseKey = "ItemBagController::UseCommand";

    static PlayerController Player => PlayerController.inst;

    public IEnumerator UseCommand(long uniqueNo) => Constants.enableBagBlacksmith ? UseCommandV2(uniqueNo) : UseCommandV1(uniqueNo);

    public IEnumerator UseCommandV1(long uniqueNo)
    {
        // A second call ends at once while the first still runs. The steps that follow, such as
        // ItemMultiUseTask, block under keys of their own; with this same key they would refuse to
        // start.
        if (taskBlockGroup.CheckBlock(UseKey) || !itemList.ContainsItem(uniqueNo))
            yield break;
        using var block = taskBlockGroup.Block(UseKey);
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        if (item.itemElement is not { } element || !ItemUtil.UseCheckRecoveryItemWithPopUp(element, Player.isHPMax, Player.isSPMax))
            yield break;
        // This variant refuses every item while ShortcutItemUnavailable is set, whereas WhyNot
        // refuses only recovery items then.
        yield return ShortCutManager.m_inst is { ShortcutItemUnavailable: true }
            ? OkDialog.Tell(ItemCheckUI1, OfficialPvControllerUI2)
            : Use(item, element);
    }

    public IEnumerator UseCommandV2(long uniqueNo)
    {
        if (taskBlockGroup.CheckBlock(CommandTask) || !itemList.ContainsItem(uniqueNo))
            yield break;
        using var block = taskBlockGroup.Block(CommandTask);
        var item = itemList.GetItem(uniqueNo, isLeaderOnly: false);
        if (item.itemElement is not { } element)
            yield break;
        // Comes before the recovery check, so an item that is refused anyway gets just the one
        // message.
        if (WhyNot(item, element) is { } reason)
            yield return OkDialog.Tell(reason);
        else if (ItemUtil.UseCheckRecoveryItemWithPopUp(element, Player.isHPMax, Player.isSPMax))
            yield return Use(item, element);
    }

    /// <summary>
    /// Gives the text for the first reason that applies, or null if the item may be used. The order
    /// decides between several reasons: a locked revival item is reported as locked, not as a
    /// revival item.
    /// </summary>
    StringTable.TableData? WhyNot(Bag item, ItemElement element) => element switch
    {
        { itemKind: not NewItemKind.USE } => BagBlacksmithError9,
        _ when item.locked => BagBlacksmithError5,
        { isUserRaidStart: true } when SceneManager.inst.currentField is not { userraid_start: true } => BagBlacksmithError4,
        { itemsubKind: REVIVAL } => BagBlacksmithError7,
        // On maps where characters cannot be changed, skill and status points could not be spent again, so they cannot be reset either.
        { itemsubKind: SKILL_RESET or STATUS_RESET } when SceneManager.inst.isStatusRestrictField => OfficialPvMenuUI22,
        { itemsubKind: RECOVERY } when isRecoveryInvalidField => BagBlacksmithError6,
        { itemsubKind: RECOVERY } when ShortCutManager.m_inst is { ShortcutItemUnavailable: true } => BagBlacksmithError8,
        _ => null,
    };

    // Returns the coroutine or the dialog for using an item, which the caller waits for.
    object Use(Bag item, ItemElement element) => element switch
    {
        _ when !IsItsSeason(element) => OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), StringTable.OnlyInItsSeason),
        _ when ItemWaits.Remaining(element) > 0 => OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), WaitText(element)),
        _ when element.itemNo == mapChangeItemNo => MainTowerTransporterTask(item),
        { isNameChangeItem: true } => CharacterNameChangeTask(item),
        { isRestorationCharaItem: true } => RestorationDeletedCharacterTask(item),
        { isGenderChangeItem: true } => ChangeGenderTask(item),
        _ when dpRepairItemNos.Contains(element.itemNo) => Player.isDpMax
            ? OkDialog.Tell(Common_Confirm_Title, ItemCheckUI29)
            : UseCommand(item, extendMultiUseItem: true),
        { itemsubKind: FORCE_LEVEL_UP } when Status.level >= element.generalValue1 =>
            OkDialog.Create(null, "", StringTable.GetStringTable(ItemBagMenuUI65, $"Lv{element.generalValue1}")),
        { itemsubKind: FORCE_LEVEL_UP } => ForceLevelUpCommand(item),
        { itemsubKind: ADD_MONEY } => CommonUtil.GetMaxMoney() - Status.money >= element.generalValue1 ? AddMoneyCommand(item) : OkDialog.Tell(ItemBagMenuUI67),
        { itemsubKind: SKILL_RESET } when Player.jobElement is { unableSkillReset: true } => OkDialog.Tell(ItemCheckUI43),
        { isMyRoomContentItem: true } => MyRoomContentItem(item),
        _ when SlotItemUse.Of(this, item) is { } task => task,
        _ when CaseExpansion.Of(this, item) is { } task => task,
        _ => UseCommand(item, extendMultiUseItem: false),
    };

    /// <summary>
    /// The start belongs to the season, the end does not: from 10:00 to 12:00, an item works at
    /// 10:00 but no longer at 12:00. A missing start or end leaves that side open. ItemFullUseTask
    /// relies on this check too.
    /// </summary>
    static bool IsItsSeason(ItemElement element)
    {
        // Uses the server's time rather than the local clock, read once so that both comparisons
        // see the same moment.
        var now = SceneManager.serverTimeManager.EmulationTime;
        return (element.affectStartTime ?? now) <= now && now < (element.affectEndTime ?? DateTime.MaxValue);
    }

    /// <summary>
    /// Rounds up, so 2.3 seconds appear as 3, and a last fraction of a second as 1 instead of 0.
    /// </summary>
    static string WaitText(ItemElement element) =>
        $"{StringTable.GetStringTable(ItemCheckUI12)}\n{StringTable.GetStringTable(ItemDetailUI71)}: {Math.Ceiling(ItemWaits.Remaining(element))} s";
}
