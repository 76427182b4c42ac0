using System.Collections;

public partial class CommonApi
{
    /// <summary>Gets the gifts of this login, and the number of gifts so far.</summary>
    public static TaskHandle LoginBonusGetStart(Action<LoginBonusGetResponsePacket> dst, float timeout_time) =>
        NetManager.inst.ExchangePacket(dst, new LoginBonusGetRequestPacket(), timeout_time);

    /// <summary>Gets the extra gift for logins from the title screen.</summary>
    public static TaskHandle ExtraLoginBonusCheck(Action<ExtraLoginBonusResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ExtraLoginBonusRequestPacket());

    /// <summary>Gets the next welcome gift for a player who was away for a long time.</summary>
    public static TaskHandle ComeBackCheck(Action<ComeBackCheckResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new ComeBackCheckRequestPacket());

    /// <summary>Gets all welcome gifts, one request after the other.</summary>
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
