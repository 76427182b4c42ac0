using System.Collections;

// An exchange sends a request and waits for a response of a certain class. Its coroutine always ends, at the latest when the connection
// ends, but the callback only runs for a readable response. Callers therefore assume a failure first, and check the result when the
// coroutine has ended.
public partial class NetManager
{
    /// <summary>Raised after each request that is sent.</summary>
    public event PacketSendHandler? packetSendEvent;

    /// <summary>Sends a request; returns false if there is no connection.</summary>
    public bool SendPacket(RequestPacket? requestPaket, bool flush = true)
    {
        if (requestPaket is null || socketWapper is null)
            return false;
        socketWapper.sendPacket(requestPaket, flush);
        foreach (var handler in Delegate.EnumerateInvocationList(packetSendEvent))
        {
            try
            {
                handler(requestPaket);
            }
            catch (Exception e)
            {
                Log.Error("net", $"A handler of the request {requestPaket.GetType()} failed", e);
            }
        }
        return true;
    }

    /// <summary>
    /// Sends a request and waits for the first response of this class. The callback runs after all messages of the frame have been handled.
    /// A timeout of 0 means the usual one.
    /// </summary>
    public TaskHandle ExchangePacket<T>(Action<T>? dst, RequestPacket? requestPaket, float timeOut = 0) where T : ResponsePacket =>
        StartTask(ExchangePacketTask(dst, requestPaket, timeOut));

    /// <summary>Sends a request and waits for its response, but stops waiting if the owner is destroyed.</summary>
    public TaskHandle ExchangePacketWithOwner<T>(Action<T>? dst, RequestPacket? requestPaket, Component owner) where T : ResponsePacket =>
        owner.StartTask(ExchangePacketTask(dst, requestPaket, 0));

    /// <summary>
    /// Sends a request and waits for the first response of this class that meets a condition. The callback runs at once, before further
    /// messages are handled.
    /// </summary>
    public TaskHandle ExchangePacketWithTrap<T>(Action<T>? dst, RequestPacket? requestPaket, Predicate<T>? match = null) where T : ResponsePacket =>
        ExchangePacketParallelWithTrap(dst, requestPaket, 1, match ?? Any);

    /// <summary>Sends a request several times and waits for as many responses.</summary>
    public TaskHandle ExchangePacketParallel<T>(Action<T>? dst, RequestPacket? requestPaket, int parallelCount) where T : ResponsePacket =>
        ExchangePacketParallelWithTrap(dst, requestPaket, parallelCount, Any);

    public TaskHandle ExchangePacketParallelWithTrap<T>(Action<T>? dst, RequestPacket? requestPaket, int parallelCount, Predicate<T> match) where T : ResponsePacket =>
        StartTask(TrapPacketTask(dst, requestPaket, parallelCount, match, 0));

    static bool Any(ResponsePacket packet) => true;

    IEnumerator ExchangePacketTask<T>(Action<T>? dst, RequestPacket? requestPaket, float timeOut) where T : ResponsePacket
    {
        T? answer = null;
        yield return TrapPacketTask<T>(packet => answer = packet, requestPaket, 1, Any, timeOut);
        if (answer is not null && isAuthLogin)
            dst?.Invoke(answer);
    }

    IEnumerator TrapPacketTask<T>(Action<T>? dst, RequestPacket? requestPaket, int count, Predicate<T> match, float timeOut) where T : ResponsePacket
    {
        if (requestPaket is null || socketWapper is not { } socket)
            yield break;
        var missing = count;
        // While no character is on a map, no pings check the connection. Instead, a request that gets no response in time ends the
        // connection.
        var isAlone = timeOut <= 0 && !isLogined && !isLoginWorking;
        var deadline = Clock.Now + (timeOut > 0 ? timeOut : isAlone ? Constants.heartBeatTimeout / 1000.0 : requestPaket.patience);
        PacketRecieveHandler waiter = (_, packet) =>
        {
            if (packet is DamagedResponsePacket damaged && damaged.reply == typeof(T))
                missing = 0;
            if (packet is ErrorResponsePacket failed && failed.requestPacketType == requestPaket.packetType)
            {
                Log.Warning("net", $"The server could not carry out {requestPaket.GetType().Name}.");
                missing--;
            }
            if (missing <= 0 || packet is not T answer)
                return;
            // Counts the response before the condition is checked, so that the wait also ends if the condition throws an error.
            missing--;
            if (match(answer))
                dst?.Invoke(answer);
            else
                missing++;
        };
        packetRecieveEvent += waiter;
        try
        {
            for (var n = 0; n < count; n++)
                SendPacket(requestPaket);
            yield return new Until(() => missing <= 0 || socketWapper != socket || !isBehind && Clock.Now > deadline);
            if (timeOut <= 0 && missing > 0 && socketWapper == socket)
                GiveUp(requestPaket, isAlone);
        }
        finally
        {
            packetRecieveEvent -= waiter;
        }
    }

    void GiveUp(RequestPacket request, bool isAlone)
    {
        Log.Warning("net", $"{request.GetType().Name} got no answer{(isAlone ? "; the connection is given up" : "")}.");
        if (isAlone)
            CloseSocket();
        else if (ConnectingDialogControl.inst.exist)
            FadingNotice.Show("GELM/Common/SilenceNotice", StringTable.SystemUI2, seconds: 3);
    }
}
