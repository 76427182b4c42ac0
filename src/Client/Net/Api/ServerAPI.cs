using System.Collections;

namespace Morvik;

/// <summary>
/// Older requests to the game server, with one method for each operation; new ones belong in <see cref="CommonApi"/>. The callback runs at
/// most once, and only if there is a response. It also runs if the response reports a failure.
/// </summary>
public static partial class ServerAPI
{
    const float easyPacketChangeTimeout = 10;

    static NetManager netManager => NetManager.inst;

    /// <summary>Sends a single request to the current server group, on a separate connection that is closed afterwards.</summary>
    public static TaskHandle EasyPacketChange<T>(Action<T?>? dest, RequestPacket requestPaket) where T : ResponsePacket
    {
        var server = ServerInfo.currentServerInfo?.ProxyGameServerHostPort ?? default;
        return EasyPacketChange(dest, requestPaket, server.host ?? "", server.port);
    }

    /// <summary>
    /// Sends a single request on a separate connection that is closed afterwards. The callback gets null if the connection failed; it does
    /// not run if the server never responds.
    /// </summary>
    public static TaskHandle EasyPacketChange<T>(Action<T?>? dst, RequestPacket requestPaket, string host, int port) where T : ResponsePacket =>
        Services.instance.StartTask(EasyPacketChangeInternal(dst, requestPaket, host, port));

    static IEnumerator EasyPacketChangeInternal<T>(Action<T?>? dst, RequestPacket requestPaket, string host, int port) where T : ResponsePacket
    {
        var socket = new TcpSocketWrapper();
        try
        {
            yield return socket.connectTask(host, port);
            if (socket.Connected)
                yield return socket.exchangePaketTask<T>((reply, _) => dst?.Invoke(reply), requestPaket, easyPacketChangeTimeout);
            else
                dst?.Invoke(null);
        }
        finally
        {
            socket.closeSocket();
        }
    }
}
