using System.Collections;

/// <summary>Questions about accounts that need no sign-in. Each has a connection of its own; without an answer the callback gets none.</summary>
public static class ServerAPI
{
    const float TimeOut = 10;

    public static IEnumerator GameAccountList(Action<AccountListResponse?> dst, string unique_id, HostAndPort server) =>
        Ask(dst, new AccountListRequest(unique_id), server);

    public static IEnumerator UniqIdExists(Action<UniqIdExistsResponse?> dst, string unique_id, HostAndPort server) =>
        Ask(dst, new UniqIdExistsRequest(unique_id), server);

    static IEnumerator Ask<T>(Action<T?> dst, RequestPacket request, HostAndPort server) where T : ResponsePacket
    {
        T? answer = null;
        var socket = new TcpSocketWrapper();
        try
        {
            if (socket.setupSocket(server.host ?? "", server.port))
                yield return socket.exchangePaketTask<T>((reply, _) => answer = reply, request, TimeOut);
        }
        finally
        {
            socket.closeSocket();
        }
        dst(answer);
    }
}
