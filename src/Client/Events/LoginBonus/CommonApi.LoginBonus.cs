using System.Collections;

public partial class CommonApi
{
    /// <summary>Requests the daily gift for this login, and the number of gifts received so far.</summary>
    public static TaskHandle LoginBonusGetStart(Action<LoginBonusGetResponsePacket> dst, float timeout_time) =>
        NetManager.inst.ExchangePacket(dst, new LoginBonusGetRequestPacket(), timeout_time);

    /// <summary>Requests the extra gift for players who log in from the title screen.</summary>
    public static TaskHandle ExtraLoginBonusCheck(Action<ExtraLoginBonusResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ExtraLoginBonusRequestPacket());

    /// <summary>Requests the next welcome gift for a player who was away for a long time.</summary>
    public static TaskHandle ComeBackCheck(Action<ComeBackCheckResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ComeBackCheckRequestPacket());

    /// <summary>Requests all welcome gifts, one after the other.</summary>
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
