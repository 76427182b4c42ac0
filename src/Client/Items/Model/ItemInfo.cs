public static class ItemInfo
{
    public enum SlotStateType { NoneSlot, AttachedSlot, SpaceSlot, LockedSlot }

    /// <summary>Returns the state of one of an item's slots. The first slot has number 0.</summary>
    public static SlotStateType GetSlotStateType(int slotNo, int slotCapacityNum, int slotUnLockNum, int slotAttachedItemNum) =>
        slotNo >= slotCapacityNum ? SlotStateType.NoneSlot
        : slotNo < slotAttachedItemNum ? SlotStateType.AttachedSlot
        : slotNo >= slotUnLockNum ? SlotStateType.LockedSlot
        : SlotStateType.SpaceSlot;
}
