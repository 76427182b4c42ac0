public partial class CommonApi
{
    /// <summary>What the own character wears.</summary>
    public static TaskHandle GetEquipInfoListStart(Action<EquipListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new EquipListRequestPacket());

    public static TaskHandle EquipTakeOffStart(Action<EquipTakeOffResponsePacket> dst, long item_uid, int setNo) =>
        NetManager.inst.ExchangePacket(dst, new EquipTakeOffRequestPacket(item_uid, setNo));
}
