public partial class CommonApi
{
    /// <summary>Requests the account's time-limited resources of one type.</summary>
    public static TaskHandle TimeLimitResourceListGetStart(Action<TimeLimitResourceListResponsePacket> dst, TimeLimitResourceElement.ResourceType type) =>
        NetManager.inst.ExchangePacket(dst, new TimeLimitResourceListRequestPacket(type));
}
