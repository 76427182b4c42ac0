/// <summary>
/// Checks the packet streams in both directions: Output collects what a callback writes as hex, and
/// Input wraps given bytes for reading. Besides the big-endian layout, the tests fix how reads
/// behave when bytes run out, since these return a default value instead of throwing. The last test
/// sends a real request and response body through the same streams.
/// </summary>
public class PacketStreamTests
{
    static BinaryInputStream Input(params byte[] bytes) => new(new(new ByteArrayInputStream(bytes, bytes.Length)));

    static string Output(Action<BinaryOutputStream> write)
    {
        var bytes = new ByteArrayOutputStream();
        write(new(new(bytes)));
        return Convert.ToHexString(bytes.toByteArray());
    }

    [Fact]
    public void ValuesAreBigEndian()
    {
        // WriteByte keeps the low eight bits, so 300 becomes 2C (300 - 256 = 44). The shorts -1
        // and 65535 share the bits FFFF.
        Assert.Equal("01" + "2C" + "FFFF" + "FFFF" + "00000001" + "FFFFFFFFFFFFFFFE" + "3F800000" + "3FF0000000000000", Output(o =>
        {
            o.WriteBool(true);
            o.WriteByte(300);
            o.WriteShort(-1);
            o.WriteShort(65535);
            o.WriteInt(1);
            o.WriteLongLong(-2);
            o.WriteJavaFloat(1);
            o.WriteDouble(1);
        }));
        // The byte 2 reads as true, as does any value the writer's 01 stands for. The same FFFF
        // then gives -1 as a short and 65535 through ReadShortAsInt.
        var input = Input(2, 0xFF, 0xFF, 0xFF, 0xFF, 0, 0, 0, 1, 0x3F, 0x80, 0, 0);
        Assert.Equal((true, -1, 65535, 1, 1f), (input.ReadBool(), input.ReadShort(), input.ReadShortAsInt(), input.ReadInt(), input.ReadFloat()));
        Assert.True(input.EndOfStream());
    }

    [Fact]
    public void PacketTextsStartWithTheirByteCount()
    {
        Assert.Equal("0003616263" + "00" + "0000", Output(o =>
        {
            o.WriteStdString("abc", true);
            o.WriteStdString("", false);
            o.WriteStdString("", true);
        }));
        Assert.Equal("FF" + string.Concat(Enumerable.Repeat("61", 255)), Output(o => o.WriteStdString(new('a', 300), false)));
        Assert.Equal("é", Input(2, 0xC3, 0xA9).ReadStdString(false));
    }

    [Fact]
    public void IncompletePacketValueReadsAsZeroAndIsNotConsumed()
    {
        var input = Input(1, 2);
        // Tuple items are evaluated from left to right: ReadInt finds only two bytes, gives 0 and
        // leaves them, so ReadShort can still read 0x102.
        Assert.Equal((0, 2, 0x102), (input.ReadInt(), input.mStream.available(), input.ReadShort()));
        Assert.Equal((0, false, ""), (input.ReadByte(), input.ReadBool(), input.ReadStdString(false)));
        // The length says 5 but one byte follows: the text comes back as five NUL characters, and
        // that byte stays unread.
        var cut = Input(0, 5, 0x41);
        Assert.Equal((new string('\0', 5), 1), (cut.ReadStdString(true), cut.mStream.available()));
    }

    [Fact]
    public void PacketStreamSectionNeverReadsPastItsEnd()
    {
        // The section starts at 3 and spans 4 bytes. length() gives its end, 3 + 4 = 7, while
        // available() counts what is left.
        var window = new ByteArrayInputStream(new byte[10], 3, 4);
        Assert.Equal((7, 4), (window.length(), window.available()));
        Assert.Equal((4, 0), (window.skip(10), window.available()));
        // Seeking past the end reports success but leaves nothing to read.
        Assert.True(window.seek(100));
        Assert.Equal(0, window.available());
    }

    [Fact]
    public void PacketBodyIsWrittenAndReadThroughStreams()
    {
        var request = Output(new UniqIdExistsRequest("id").WriteRequestBody);
        // One length byte, 02, followed by the letters i and d.
        Assert.Equal("026964", request);
        var reply = new UniqIdExistsResponse();
        Assert.True(reply.ReadResponse(Input(0, 0, 0, 16)));
        Assert.Equal(16, reply.inResult);
    }
}
