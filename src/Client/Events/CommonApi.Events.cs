using System.Collections;

public partial class CommonApi
{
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
