public partial class CommonApi
{
    public static void ActionInspectionNotifyStart() => NetManager.inst.SendPacket(new InspectionNotifyRequestPacket());

    /// <summary>Sets whether other players can see the combat power of the player's own character.</summary>
    public static TaskHandle ChangeInspectionDisplayEnabledStart(Action<InspectionDisplayResponsePacket> dst, bool isEnabled) =>
        NetManager.inst.ExchangePacket(dst, new InspectionDisplayRequestPacket(isEnabled));

    public static TaskHandle GetInspectionDisplayStart(Action<bool> dst) =>
        NetManager.inst.ExchangePacket<InspectionDisplayFlagResponsePacket>(reply => dst(reply.isRelease), new InspectionDisplayFlagRequestPacket());
}
