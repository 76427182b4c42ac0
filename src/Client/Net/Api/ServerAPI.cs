using System.Collections;

namespace Morvik;

/// <summary>
/// Older requests to the game server, with one method for each operation; new ones belong into <see cref="CommonApi"/>. The callback runs
/// at most once, and only if there is a response, which also reports failures.
/// </summary>
public static partial class ServerAPI
{
    const float easyPacketChangeTimeout = 10;

    static NetManager netManager => NetManager.inst;

    /// <summary>Sends a single request on a short connection of its own to the current server group.</summary>
    public static TaskHandle EasyPacketChange<T>(Action<T?>? dest, RequestPacket requestPaket) where T : ResponsePacket
    {
        var server = ServerInfo.currentServerInfo?.ProxyGameServerHostPort ?? default;
        return EasyPacketChange(dest, requestPaket, server.host ?? "", server.port);
    }

    /// <summary>
    /// Sends a single request on a short connection of its own. The callback gets null if the connection failed; if the server stays
    /// silent, there is no call.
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
