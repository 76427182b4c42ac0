using System.Collections;

namespace Morvik;

/// <summary>
/// Questions to the server, one method an operation, as in <see cref="CommonApi"/>, to which new ones belong. The callback runs at
/// most once, and only when there is an answer. Failures are in the answer.
/// </summary>
public static partial class ServerAPI
{
    const float easyPacketChangeTimeout = 10;

    static NetManager netManager => NetManager.inst;

    /// <summary>Asks one thing on a short connection of its own to the server of the current group.</summary>
    public static TaskHandle EasyPacketChange<T>(Action<T?>? dest, RequestPacket requestPaket) where T : ResponsePacket
    {
        var server = ServerInfo.currentServerInfo?.ProxyGameServerHostPort ?? default;
        return EasyPacketChange(dest, requestPaket, server.host ?? "", server.port);
    }

    /// <summary>Calls back with none when there was no way to ask. A server that stays silent brings no call at all.</summary>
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
