/// <summary>Writes requests in the network format: a sequence number, the length, the ID of the message, and its content.</summary>
public sealed class GameConnection
{
    const int LastNumber = 100;
    const int HeaderSize = 3;

    readonly Codec frame = Codec.Writer();
    int m_renban;

    public void create() => m_renban = 0;

    public int incRenban() => m_renban = m_renban >= LastNumber ? 0 : m_renban + 1;

    public byte[] MakeFullPacket(RequestPacket requestBody)
    {
        frame.Clear();
        frame.Skip(HeaderSize);
        var id = requestBody.packetId;
        frame.PacketId(ref id);
        requestBody.Body(frame);

        var bytes = frame.Written.ToArray();
        var length = bytes.Length - HeaderSize;
        if (length > ushort.MaxValue)
            throw new InvalidOperationException($"{requestBody.GetType()} takes {length} bytes; a request holds {ushort.MaxValue}.");
        bytes[0] = (byte)incRenban();
        BinUtil.SetShortBe(bytes, 1, length);
        return bytes;
    }
}
