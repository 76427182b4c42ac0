using System.Collections;

// An exchange sends a request and waits for a message of a class. Its task ends in any case, at the latest with the
// connection; the callback runs only when there is an answer that can be read. So callers note a failure first and read
// it afterwards.
public partial class NetManager
{
    /// <summary>Raised after each request.</summary>
    public event PacketSendHandler? packetSendEvent;

    /// <summary>Whether there was a connection to send it on.</summary>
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

    /// <summary>Takes the first message of the class; calls back after all messages of the frame. Time-out 0: as long as an answer may take.</summary>
    public TaskHandle ExchangePacket<T>(Action<T>? dst, RequestPacket? requestPaket, float timeOut = 0) where T : ResponsePacket =>
        StartTask(ExchangePacketTask(dst, requestPaket, timeOut));

    /// <summary>The same, but it ends with its owner.</summary>
    public TaskHandle ExchangePacketWithOwner<T>(Action<T>? dst, RequestPacket? requestPaket, Component owner) where T : ResponsePacket =>
        owner.StartTask(ExchangePacketTask(dst, requestPaket, 0));

    /// <summary>Takes the first message of the class that also matches; calls back while messages are handed out.</summary>
    public TaskHandle ExchangePacketWithTrap<T>(Action<T>? dst, RequestPacket? requestPaket, Predicate<T>? match = null) where T : ResponsePacket =>
        ExchangePacketParallelWithTrap(dst, requestPaket, 1, match ?? Any);

    /// <summary>Sends the request several times and takes as many answers.</summary>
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
        // Pings notice a silent server only while a character is in a field.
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
            // Counted before the check, which ends the wait when it fails.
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
