public static class ItemInfo
{
    public enum SlotStateType { NoneSlot, AttachedSlot, SpaceSlot, LockedSlot }

    /// <summary>What a slot of an item is like; the slots count from 0.</summary>
    public static SlotStateType GetSlotStateType(int slotNo, int slotCapacityNum, int slotUnLockNum, int slotAttachedItemNum) =>
        slotNo >= slotCapacityNum ? SlotStateType.NoneSlot
        : slotNo < slotAttachedItemNum ? SlotStateType.AttachedSlot
        : slotNo >= slotUnLockNum ? SlotStateType.LockedSlot
        : SlotStateType.SpaceSlot;
}
