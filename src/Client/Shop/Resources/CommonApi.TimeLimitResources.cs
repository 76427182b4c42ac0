public partial class CommonApi
{
    /// <summary>Gets the time-limited resources of one kind that the account has.</summary>
    public static TaskHandle TimeLimitResourceListGetStart(Action<TimeLimitResourceListResponsePacket> dst, TimeLimitResourceElement.ResourceType type) =>
        NetManager.inst.ExchangePacket(dst, new TimeLimitResourceListRequestPacket(type));
}
