using System.Buffers.Binary;
using System.Net.Sockets;

/// <summary>The server's end of the connection to one client: reads requests and writes responses.</summary>
public sealed class ClientConnection(Socket accepted)
{
    const int RequestHeader = 3;
    const int ReplyHeader = 4;
    const int NumberedFrame = 0xFC;

    /// <summary>Greatest number of received bytes that wait to be read, enough for several requests of the greatest length.</summary>
    const int MostUnread = 1 << 18;

    /// <summary>
    /// Greatest number of bytes of a text in a request. The longest texts that players can write have 1024 letters, of up to 3 bytes each. The
    /// server checks texts letter by letter, so much longer ones would hold up all players.
    /// </summary>
    const int LongestText = 4096;

    readonly TcpLink link = new(accepted, MostUnread);
    readonly Codec body = Codec.Reader(LongestText);
    readonly Codec frame = Codec.Writer();

    /// <summary>Whether the connection turned out to be closed when it was last read.</summary>
    public bool IsLost => link.Error is not null;

    public void Close() => link.Close();

    /// <summary>Next request that has arrived completely; null if there is none.</summary>
    public RequestPacket? Next()
    {
        if (Take() is { } request)
            return request;
        Receive();
        return Take();
    }

    /// <summary>Receives the bytes that have arrived from the network.</summary>
    public void Receive() => link.Receive();

    public void Send(ResponsePacket reply) => Send(PacketRegistry.IdOf(reply), reply);

    /// <summary>Sends a response with the given message ID. Needed for classes that are used for several IDs.</summary>
    public void Send(int id, ResponsePacket reply)
    {
        Write(id, reply);
        Flush();
    }

    /// <summary>
    /// Adds a response that is sent with the next flush, so that several responses can be sent together. The returned bytes are only valid
    /// until the next response is added.
    /// </summary>
    public ReadOnlySpan<byte> Write(int id, ResponsePacket reply)
    {
        frame.Clear();
        frame.Skip(ReplyHeader);
        frame.PacketId(ref id, wide: id == NumberedFrame);
        reply.Body(frame);
        BinaryPrimitives.WriteInt32BigEndian(frame.Written, frame.Written.Length - ReplyHeader);
        link.Output.Add(frame.Written);
        return frame.Written;
    }

    /// <summary>Adds a response whose bytes were already written for another connection.</summary>
    public void Write(ReadOnlySpan<byte> written) => link.Output.Add(written);

    /// <summary>Number of bytes that wait for the next flush.</summary>
    public int Unsent => link.Output.Count;

    /// <summary>Removes the newest responses that wait to be sent, until only the given number of bytes remains.</summary>
    public void DiscardReplies(int unsent) => link.Output.Cut(unsent);

    public void Flush() => link.Flush();

    /// <summary>
    /// Next complete request among the bytes that were already received; null if there is none, or if it cannot be read and is refused. The
    /// next call then continues after it. The server makes this call in its next step, because many unreadable requests at once would hold it up.
    /// </summary>
    public RequestPacket? Take()
    {
        if (link.Input.Bytes is not { Length: >= RequestHeader } bytes)
            return null;
        var length = BinaryPrimitives.ReadUInt16BigEndian(bytes[1..]);
        if (bytes.Length < RequestHeader + length)
            return null;
        body.Open(link.Input.Data, link.Input.Start + RequestHeader, length);
        link.Input.Remove(RequestHeader + length);
        if (body.HoldsId())
            return Read();
        link.Break("it sent a request without an id");
        return null;
    }

    RequestPacket? Read()
    {
        var id = 0;
        body.PacketId(ref id);
        try
        {
            return PacketRegistry.CreateRequest(id, body);
        }
        catch (Exception e)
        {
            Log.Error("net", $"Request {(PacketType)id} ({id}) was refused", e);
            var refusal = new ErrorResponsePacket { requestPacketType = (PacketType)id };
            Write(PacketRegistry.IdOf(refusal), refusal);
            return null;
        }
    }
}
