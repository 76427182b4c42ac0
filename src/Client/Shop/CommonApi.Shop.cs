public partial class CommonApi
{
    /// <summary>Lets the paid courses of the account take effect.</summary>
    public static TaskHandle ShopCourseAffectStart(Action<ServerApiResult> dst) =>
        NetManager.inst.ExchangePacket<ShopCourseAffectResponse>(reply => dst(reply.result), new ShopCourseAffectRequest());
}
