using System.Collections;

public partial class CommonApi
{
    /// <summary>Asks whether this login brought a gift, and how many there were.</summary>
    public static TaskHandle LoginBonusGetStart(Action<LoginBonusGetResponsePacket> dst, float timeout_time) =>
        NetManager.inst.ExchangePacket(dst, new LoginBonusGetRequestPacket(), timeout_time);

    /// <summary>Asks what a login from the title brings besides.</summary>
    public static TaskHandle ExtraLoginBonusCheck(Action<ExtraLoginBonusResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ExtraLoginBonusRequestPacket());

    /// <summary>Asks for one thing with which a player who was long away is welcomed.</summary>
    public static TaskHandle ComeBackCheck(Action<ComeBackCheckResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ComeBackCheckRequestPacket());

    /// <summary>Asks for all of them.</summary>
    public static IEnumerator ComeBackChecks(Action<ComeBackCheckResponsePacket[]> dst)
    {
        var welcomes = new List<ComeBackCheckResponsePacket>();
        int before;
        do
        {
            before = welcomes.Count;
            yield return ComeBackCheck(reply =>
            {
                if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
                    welcomes.Add(reply);
            });
        }
        while (welcomes.Count > before);
        dst([.. welcomes]);
    }
}
