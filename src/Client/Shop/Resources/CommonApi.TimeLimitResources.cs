public partial class CommonApi
{
    /// <summary>What the account holds of a kind for some time only.</summary>
    public static TaskHandle TimeLimitResourceListGetStart(Action<TimeLimitResourceListResponsePacket> dst, TimeLimitResourceElement.ResourceType type) =>
        NetManager.inst.ExchangePacket(dst, new TimeLimitResourceListRequestPacket(type));
}
