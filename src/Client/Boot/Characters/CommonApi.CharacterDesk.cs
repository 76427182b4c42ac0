using System.Collections;

public partial class CommonApi
{
    const float DeleteTimeOut = 60;

    /// <summary>Creates a character. Calls back with the response, or with null if there was no connection.</summary>
    public static TaskHandle? MakePlayerStart(Action<ChrAddResponsePacket?> act, string name, int sexNo, int faceNo, int hairType,
        int hairColorNo, int bodyColorNo, int jobNo, int setNo = 0) =>
        CommonUtilBase.StartCoroutine(AskAtTitle(act, new ChrAddRequestPacket(name, sexNo, hairType, hairColorNo, bodyColorNo, jobNo, faceNo, setNo), 0));

    /// <summary>Deletes a character. If the server does not answer, the callback receives a refusal.</summary>
    public static TaskHandle? DeletePlayerStart(Action<PacketResult> act, int playerNo) =>
        CommonUtilBase.StartCoroutine(AskAtTitle<CharaDelResponse>(
            reply => act(reply?.result ?? PacketResult.PACKET_RES_NG),
            new CharaDelRequest(playerNo), DeleteTimeOut));

    // Sends a request for players who are not on a map. If a character is logged in, its connection is used and stays open; otherwise a new
    // connection is opened for the request.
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
