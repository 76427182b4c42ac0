using System.Collections;

public partial class CommonApi
{
    const float DeleteTimeOut = 60;

    /// <summary>Creates a character. Calls back with the answer, or with none when there was no way to ask.</summary>
    public static TaskHandle? MakePlayerStart(Action<ChrAddResponsePacket?> act, string name, int sexNo, int faceNo, int hairType,
        int hairColorNo, int bodyColorNo, int jobNo, int setNo = 0) =>
        CommonUtilBase.StartCoroutine(AskAtTitle(act, new ChrAddRequestPacket(name, sexNo, hairType, hairColorNo, bodyColorNo, jobNo, faceNo, setNo), 0));

    /// <summary>Deletes a character; without an answer it counts as refused.</summary>
    public static TaskHandle? DeletePlayerStart(Action<PacketResult> act, int playerNo) =>
        CommonUtilBase.StartCoroutine(AskAtTitle<CharaDelResponse>(
            reply => act(reply?.result ?? PacketResult.PACKET_RES_NG),
            new CharaDelRequest(playerNo), DeleteTimeOut));

    // The connection of a character that plays stays open.
    static IEnumerator AskAtTitle<T>(Action<T?> dst, RequestPacket request, float timeOut) where T : ResponsePacket
    {
        var wasLoggedIn = NetManager.inst.isLogin;
        yield return NetManager.inst.StartAuth();
        T? answer = null;
        yield return NetManager.inst.ExchangePacket<T>(reply => answer = reply, request, timeOut);
        if (!wasLoggedIn)
            NetManager.inst.EndAuth();
        dst(answer);
    }
}
