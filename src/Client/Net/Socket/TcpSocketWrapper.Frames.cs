using System.Buffers.Binary;

// A message from the server consists of its length (4 bytes), its ID and its content. A marker and a sequence number may follow the length.
public partial class TcpSocketWrapper
{
    const byte NumberedFrame = 0xFC;
    const int PlainHeader = 4;
    const int NumberedHeader = 11;
    const int LastSeqNo = 2_000_000_000;

    /// <summary>Greatest accepted length of a message from the server. A higher number means that the data is damaged.</summary>
    public const int MostReplyBytes = 16 << 20;

    readonly Codec body = Codec.Reader();
    readonly Queue<ResponseInfo> responsPcaketBuf = new();
    int lastPacketSeqNo;

    /// <summary>Raised once for each message when it is added to the queue.</summary>
    public event PacketRecieveHandler? packetRecieveEvent;

    public override ResponsePacket? popPacketTry(out int dst_type)
    {
        if (responsPcaketBuf.Count == 0)
            updateRecieveBuf();
        responsPcaketBuf.TryDequeue(out var info);
        dst_type = info.type;
        return info.packet;
    }

    /// <summary>Receives new bytes. Throws if the connection was lost earlier and no unread message remains.</summary>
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
