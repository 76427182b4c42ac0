// Requests for the slots and the element of an item.
public partial class CommonApi
{
    /// <param name="dst">Receives the result.</param>
    /// <param name="wepon_uid">Unique ID of the equipment with the slot.</param>
    /// <param name="insitem_no">Item ID of the bead (soul gem) to insert.</param>
    /// <param name="institem_uid">Unique ID of the bead to insert.</param>
    public static TaskHandle WeaponSlotInstalling(Action<ServerApiResult> dst, long wepon_uid, int insitem_no, long institem_uid) =>
        ChangeSlot(dst, new(wepon_uid, insitem_no, 0, 0, institem_uid, 0));

    /// <param name="dst">Receives the result.</param>
    /// <param name="wepon_uid">Unique ID of the equipment with the slot.</param>
    /// <param name="removeitem_no">Item ID of the bead (soul gem) to take out.</param>
    /// <param name="remove_slotitem_no">Item ID of the tool that is used up.</param>
    /// <param name="remove_slotitem_uid">Unique ID of the bead to take out.</param>
    public static TaskHandle WeaponSlotUninstalling(Action<ServerApiResult> dst, long wepon_uid, int removeitem_no, int remove_slotitem_no, long remove_slotitem_uid) =>
        ChangeSlot(dst, new(wepon_uid, 0, removeitem_no, remove_slotitem_no, 0, remove_slotitem_uid));

    public static TaskHandle WeaponSlotLockRelease(Action<ServerApiResult> dst, long wepon_uid, int slot_unlock_item_no) =>
        NetManager.inst.ExchangePacket<WeaponSlotLockReleaseResponse>(reply => dst(reply.result), new WeaponSlotLockReleaseRequest(wepon_uid, slot_unlock_item_no));

    public static TaskHandle WeaponElementAdd(Action<ServerApiResult> dst, long wepon_uid, int insitem_no) =>
        NetManager.inst.ExchangePacket<WeaponElementAddResponse>(reply => dst(reply.result), new WeaponElementAddRequest(wepon_uid, insitem_no));

    public static TaskHandle WeaponElementStr(Action<ServerApiResult> dst, long wepon_uid, int insitem_no) =>
        NetManager.inst.ExchangePacket<WeaponElementStrResponse>(reply => dst(reply.result), new WeaponElementStrRequest(wepon_uid, insitem_no));

    public static TaskHandle EquipElementExtract(Action<ServerApiResult> dst, long wepon_uid) =>
        NetManager.inst.ExchangePacket<WeaponElementRemoveResponse>(reply => dst(reply.result), new WeaponElementRemoveRequest(wepon_uid));

    static TaskHandle ChangeSlot(Action<ServerApiResult> dst, WeaponSlotInstallingRequest request) =>
        NetManager.inst.ExchangePacket<WeaponSlotInstallingResponse>(reply => dst(reply.result), request);
}
