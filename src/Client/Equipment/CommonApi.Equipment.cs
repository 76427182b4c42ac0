public partial class CommonApi
{
    /// <summary>What the own character wears.</summary>
    public static TaskHandle GetEquipInfoListStart(Action<EquipListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new EquipListRequestPacket());
}
