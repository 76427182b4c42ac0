using System.Runtime.InteropServices;

// Handles messages for at most half of a frame's time, so that a flood of messages does not slow the game down. The rest stays in the
// connection's buffer; once that is full, the server has to send more slowly.
public partial class NetManager
{
    const double PacketShare = 0.5;
    const double SystemPacketShare = 0.7;

    readonly Stopwatch packetExecRunTimer = new();
    List<ReceivePacketInfo> responsePacketBufferCurrent = [];
    List<ReceivePacketInfo> responsePacketBufferNext = [];
    bool isBehind;

    /// <summary>Raised for each message in the order of arrival. An error in one handler does not affect the others.</summary>
    public event PacketRecieveHandler? packetRecieveEvent;

    public void ClearResponsePacket()
    {
        responsePacketBufferCurrent.Clear();
        responsePacketBufferNext.Clear();
        isBehind = false;
    }

    void ExecuteReceivePacket(SocketWrapper socket)
    {
        var allPacketExecMaxTime = PacketShare / Math.Min(Clock.FrameRate, 60);
        var systemPacketExecMaxTime = allPacketExecMaxTime * SystemPacketShare;
        var visited = 0;
        packetExecRunTimer.Restart();
        for (isBehind = false; !isBehind && Next(socket, visited) is { packet: not null } info; visited++)
        {
            var elapsed = packetExecRunTimer.ElapsedSeconds;
            isBehind = elapsed >= allPacketExecMaxTime;
            var handled = systemPacketMetaDictionary.TryGetValue(info.type, out var meta);
            if (info.packet is PingResponsePacket)
                PingAnswered();
            if (isBehind || handled && elapsed >= systemPacketExecMaxTime)
            {
                responsePacketBufferNext.Add(info);
                continue;
            }
            if (handled)
                Run(meta, info);
            Offer(info);
            if (socketWapper != socket)
                return;
        }
        if (visited == 0)
            return;
        FrameFigures.Messages += visited;
        heartBeatStopwatch.Restart();
        if (visited < responsePacketBufferCurrent.Count)
            responsePacketBufferNext.AddRange(CollectionsMarshal.AsSpan(responsePacketBufferCurrent)[visited..]);
        responsePacketBufferCurrent.Clear();
        (responsePacketBufferCurrent, responsePacketBufferNext) = (responsePacketBufferNext, responsePacketBufferCurrent);
    }

    // Returns the next message: first those that the previous frame did not handle, then new ones.
    ReceivePacketInfo Next(SocketWrapper socket, int visited)
    {
        if (visited < responsePacketBufferCurrent.Count)
            return responsePacketBufferCurrent[visited];
        try
        {
            var packet = socket.popPacketTry(out var type);
            return new(type, packet);
        }
        catch (IOException)
        {
            // Does nothing about the lost connection, because the next frame notices it.
            return default;
        }
    }

    static void Run(SystemPacketMeta meta, ReceivePacketInfo info)
    {
        try
        {
            meta.action(info.type, info.packet!);
        }
        catch (Exception e)
        {
            Log.Error("net", $"The handler of {(PacketType)info.type} ({info.type}) failed", e);
        }
    }

    void Offer(ReceivePacketInfo info)
    {
        foreach (var waiter in Delegate.EnumerateInvocationList(packetRecieveEvent))
        {
            try
            {
                waiter(info.type, info.packet!);
            }
            catch (Exception e)
            {
                Log.Error("net", $"A receiver of {(PacketType)info.type} ({info.type}) failed", e);
            }
        }
    }

    readonly record struct ReceivePacketInfo(int type, ResponsePacket? packet);
}
