using System.Collections;

// Requests on connections from which no other code reads, such as a connection for a single request.
public partial class TcpSocketWrapper
{
    /// <summary>
    /// Sends a request and waits for the first response of a class. The callback gets the response, or the error that ended the connection.
    /// If the time runs out, the coroutine ends and the callback does not run.
    /// </summary>
    public IEnumerator exchangePaketTask<T>(Action<T?, Exception?> dst, RequestPacket? requestPaket, float timeout_time = float.PositiveInfinity)
        where T : ResponsePacket => trapPaketTask(dst, requestPaket, static _ => true, timeout_time);

    /// <summary>
    /// Sends a request and waits for the first response of a class that meets a condition. An error in the condition ends the wait.
    /// </summary>
    public IEnumerator trapPaketTask<T>(Action<T?, Exception?> dst, RequestPacket? requestPaket, Predicate<T> cond, float timeout_time = float.PositiveInfinity)
        where T : ResponsePacket
    {
        var deadline = Clock.Now + timeout_time;
        var trapped = false;
        T? answer = null;
        PacketRecieveHandler waiter = (_, packet) =>
        {
            if (trapped || packet is not T reply)
                return;
            trapped = true;
            trapped = cond(reply);
            answer = trapped ? reply : null;
        };
        packetRecieveEvent += waiter;
        try
        {
            var error = requestPaket is null ? null : ErrorOf(() => sendPacket(requestPaket, true));
            while (error is null && !trapped && Clock.Now <= deadline)
            {
                error = ErrorOf(updateRecieveBuf);
                if (error is null && !trapped)
                    yield return null;
            }
            if (answer is not null)
                error = null;
            if ((answer is not null || error is not null) && ErrorOf(() => dst(answer, error)) is { } failure)
                Log.Error("net", $"The callback of a {typeof(T)} failed", failure);
        }
        finally
        {
            packetRecieveEvent -= waiter;
        }
    }

    static Exception? ErrorOf(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception e)
        {
            return e;
        }
    }
}
