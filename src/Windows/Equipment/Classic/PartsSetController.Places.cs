/*
 * Handles presses on slots that are still closed, which OnPartsBar passes on as commands.
 * ExtendParts searches the inventory for an item that opens the slot and hands it to Extend, which
 * asks the player, uses the item and loads the set again. FullJoinBonusLeadTask leads to the shop
 * instead. Once the player has agreed, both ways end in UpdateContent, so that the bars show the
 * reloaded state.
 */
using System.Collections;
using GELM.IntegrateEquip;
using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Places that are closed. Some open with a thing made for that.
public abstract partial class PartsSetController
{
    /// <summary>
    /// AvatarAccessory5 lies between the two avatar ranges and gets 0, like other slots that no
    /// item opens. For AvatarAccessory6 to AvatarAccessory8, the constant depends on the slot, and
    /// its entry at index 1 is taken.
    /// </summary>
    static int GetExtendItemNo(EquipPart part) => part switch
    {
        >= ArmorAccessory1 and <= ArmorAccessory4 => Constants.GetValue("EquipAccessoryExtendItemNo", 0),
        >= AvatarAccessory1 and <= AvatarAccessory4 => Constants.GetValue(GameConstants.AVATAR_ACCESSORY_EXTEND_ITEMNO, 0),
        >= AvatarAccessory6 and <= AvatarAccessory8 => Constants.GetValue(META.AvatarAccessoryTriggerConstKey(part), index: 1, 0),
        _ => 0,
    };

    IEnumerator ExtendParts(EquipPart part)
    {
        Bag[] owned = [];
        yield return CommonUtilBase.WhileConnecting(data.InventoryInfos(items => owned = items, isForce: true));
        owned = Array.FindAll(owned, item => item.itemNo == GetExtendItemNo(part));
        // Of two copies with the first one locked, the second is used. If all copies are locked,
        // the dialog names the item; if there are none, it shows the slot's condition.
        if (Array.Find(owned, item => !item.locked) is { itemElement: { } element } free)
            yield return Extend(part, free.itemUniqueNo, element.jpName);
        else
            yield return OkDialog.Create(null, StringTable.GetStringTable(Common_Confirm_Title), owned is [var locked, ..]
                ? StringTable.GetStringTable(ItemCheckUI30, locked.itemElement!.jpName)
                : META.LockReleaseConditionText(part));
    }

    // It comes with all courses of the shop.
    IEnumerator FullJoinBonusLeadTask()
    {
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, StringTable.GetStringTable(EquipMainUI27), META.LockReleaseConditionText(AvatarAccessory5),
            StringTable.GetStringTable(EquipMainUI29), StringTable.CloseUI1, DialogBase.BackgroundType.Tint);
        if (!isWanted)
            yield break;
        yield return PaidShop.PaidShopManager.Visit(this, PaidShopCategory.Shop);
        // The visit may have opened the slot, and CheckSlotRelease can only tell after the set has
        // been loaded again.
        yield return CommonUtilBase.WhileConnecting(data.CurrentEquipSet(isForce: true));
        UpdateContent(selectingParts);
    }

    IEnumerator Extend(EquipPart part, long uid, string name)
    {
        // isOpen stays false unless the server answers OK, so any other outcome leads to the
        // failure text.
        var (isMeant, isOpen, title) = (false, false, StringTable.GetStringTable(ItemCheckUI1));
        yield return YesNoDialog.Create(yes => isMeant = yes, title,
            $"{StringTable.GetStringTable(ItemCheckUI7, name)}\n{StringTable.GetStringTable(ItemCheckUI11)}", DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Use());
        yield return OkDialog.Create(null, title, isOpen ? StringTable.GetStringTable(GuildSkillMenuUI11, name) : StringTable.GetStringTable(ItemCheckUI12));
        // Some open in their order, whichever was pressed.
        UpdateContent(data.CheckSlotRelease(part) ? part : selectingParts);

        // Both requests run under one connection wait. The set is loaded again whatever the result
        // was, because the choice of the slot above depends on it: if ArmorAccessory4 was pressed
        // but ArmorAccessory3 opened, the selection stays where it was.
        IEnumerator Use()
        {
            yield return CommonApi.InventoryUseStart(result => isOpen = result == InventoryUseResponsePacket.Result.OK, uid);
            yield return data.CurrentEquipSet(isForce: true);
        }
    }
}
