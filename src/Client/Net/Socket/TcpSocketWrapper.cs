using System.Buffers.Binary;
using System.Collections;

public sealed class TcpSocketWrapper : SocketWrapper
{
    readonly GameConnection m_gameconnection = new();
    TcpLink? mySocket;

    public override bool Connected => mySocket is { Connected: true };

    public override bool Connecting => mySocket is { Connecting: true };

    public HostAndPort ConnectToHost =>
        mySocket?.Remote is { } remote ? new(remote.Address.ToString(), remote.Port) : default;

    public override bool setupSocket(string connect_url, int Port)
    {
        closeSocket();
        m_gameconnection.create();
        try
        {
            mySocket = new(connect_url, Port);
            return mySocket.Error is null;
        }
        catch (ArgumentException e)
        {
            Log.Error("net", $"'{connect_url}:{Port}' is no address of a server", e);
            return false;
        }
    }

    public override void closeSocket()
    {
        mySocket?.Close();
        mySocket = null;
    }

    /// <summary>A request on a connection that is still being made leaves once it stands.</summary>
    public override void sendPacket(RequestPacket requestPaket, bool flush)
    {
        if (mySocket is not { Error: null } link)
            return;
        link.Output.Add(m_gameconnection.MakeFullPacket(requestPaket));
        if (!flush)
            return;
        // Some systems forget the last words of a server that has closed as soon as somebody answers it.
        link.Receive();
        link.Flush();
    }

    // Exchanges on a connection that nobody else reads, such as a short one for a single request.

    /// <summary>
    /// Sends a request and waits for the first reply of a class. The callback gets the reply, or the error that ended
    /// the connection. When the time is over, the task ends without it.
    /// </summary>
    public IEnumerator exchangePaketTask<T>(Action<T?, Exception?> dst, RequestPacket? requestPaket, float timeout_time = float.PositiveInfinity)
        where T : ResponsePacket => trapPaketTask(dst, requestPaket, static _ => true, timeout_time);

    /// <summary>The same for the first reply that also meets a condition. A condition that fails ends the wait.</summary>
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

    // A reply frame is its length (4 bytes), an id and a body. The length may be followed by a mark and a sequence number.

    const byte NumberedFrame = 0xFC;
    const int PlainHeader = 4;
    const int NumberedHeader = 11;
    const int LastSeqNo = 2_000_000_000;

    /// <summary>Longer replies do not exist: such a length means that the stream is damaged.</summary>
    public const int MostReplyBytes = 16 << 20;

    readonly Codec body = Codec.Reader();
    readonly Queue<ResponseInfo> responsPcaketBuf = new();
    int lastPacketSeqNo;

    /// <summary>Raised once for every message, when it has been queued.</summary>
    public event PacketRecieveHandler? packetRecieveEvent;

    public override ResponsePacket? popPacketTry(out int dst_type)
    {
        if (responsPcaketBuf.Count == 0)
            updateRecieveBuf();
        responsPcaketBuf.TryDequeue(out var info);
        dst_type = info.type;
        return info.packet;
    }

    /// <summary>Fails when the connection was lost before the call and nothing is left of it.</summary>
    public override void updateRecieveBuf()
    {
        if (mySocket is not { } link)
            throw new IOException("There is no connection to the server.");
        var error = link.Error;
        var read = responsPcaketBuf.Count;
        link.Receive();
        link.Flush();
        while (link == mySocket && ReadFrame(link))
        {
        }
        if (error is not null && responsPcaketBuf.Count == read)
            throw new IOException("The connection to the server is lost.", error);
    }

    public bool checkRecvSeqNo(int packetSeqNo)
    {
        if (packetSeqNo > LastSeqNo || packetSeqNo == lastPacketSeqNo)
            return false;
        if (lastPacketSeqNo != LastSeqNo && packetSeqNo != lastPacketSeqNo + 1)
            return false;
        lastPacketSeqNo = packetSeqNo;
        return true;
    }

    bool ReadFrame(TcpLink link)
    {
        var bytes = link.Input.Bytes;
        if (bytes.Length <= PlainHeader)
            return false;
        var length = BinaryPrimitives.ReadInt32BigEndian(bytes);
        var header = bytes[PlainHeader] == NumberedFrame ? NumberedHeader : PlainHeader;
        if (length is < 1 or > MostReplyBytes)
        {
            link.Break($"it announced a reply of {length} bytes");
            return false;
        }
        if (bytes.Length < header + length)
            return false;
        body.Open(link.Input.Data, link.Input.Start + header, length);
        link.Input.Remove(header + length);
        if (header == NumberedHeader && BinaryPrimitives.ReadInt16BigEndian(bytes[5..]) > 0)
            CheckNumber(link, BinaryPrimitives.ReadInt32BigEndian(bytes[7..]));
        if (body.HoldsId())
            ReadMessage();
        else
            link.Break("it sent a reply without an id");
        return true;
    }

    void CheckNumber(TcpLink link, int number)
    {
        var last = lastPacketSeqNo;
        if (!checkRecvSeqNo(number))
            link.Break($"it sent reply {number} after {last}");
    }

    void ReadMessage()
    {
        var id = 0;
        body.PacketId(ref id);
        ResponsePacket packet;
        try
        {
            packet = ResponsePacket.CreatePacket(id, body);
        }
        catch (Exception e)
        {
            Log.Error("net", $"Reply {(PacketType)id} ({id}) cannot be read", e);
            responsPcaketBuf.Enqueue(new(0, new DamagedResponsePacket(ResponsePacket.CreatePacket(id).GetType())));
            return;
        }
        responsPcaketBuf.Enqueue(new(id, packet));
        foreach (var handler in Delegate.EnumerateInvocationList(packetRecieveEvent))
        {
            try
            {
                handler(id, packet);
            }
            catch (Exception e)
            {
                Log.Error("net", $"A handler of reply {(PacketType)id} ({id}) failed", e);
            }
        }
    }

    readonly record struct ResponseInfo(int type, ResponsePacket packet);
}
