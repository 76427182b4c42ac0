using System.Runtime.InteropServices;

// Messages are handed out for half a frame's time at most. The rest waits for the next frame, so that a flood slows
// nothing down; it stays with the connection, whose server then has to wait as well.
public partial class NetManager
{
    const double PacketShare = 0.5;
    const double SystemPacketShare = 0.7;

    readonly Stopwatch packetExecRunTimer = new();
    List<ReceivePacketInfo> responsePacketBufferCurrent = [];
    List<ReceivePacketInfo> responsePacketBufferNext = [];
    bool isBehind;

    /// <summary>Sees every message, in the order of arrival. A handler that fails hides it from nobody else.</summary>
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

    // First what the last frame put off, then what has arrived.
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
            // The next frame finds the connection lost.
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
