/// <summary>
/// Runs single writes against a BinaryStreamWriter and compares the bytes with the expected hex,
/// then checks the lengths it refuses. The layout is big-endian, with a count or length ahead of
/// arrays and texts.
/// </summary>
public class BinaryStreamWriterTests
{
    /// <summary>
    /// With a one-byte length, 300 letters are cut to 255 without an error. Text lengths count
    /// UTF-8 bytes, so é has length 2.
    /// </summary>
    public static TheoryData<Action<BinaryStreamWriter>, string> Writes => new()
    {
        { w => { w.WriteInt(256); w.WriteString("abc", isLongLen: false); }, "0000010003616263" },
        { w => w.WriteInts([5, 6]), "00020000000500000006" },
        { w => w.WriteBools([true, false]), "00020100" },
        { w => w.WriteString("é", isLongLen: true), "0002C3A9" },
        { w => w.WriteString(new string('a', 300), isLongLen: false), "FF" + string.Concat(Enumerable.Repeat("61", 255)) },
        { w => w.WriteVector3(new(1, 2, 3)), "3F8000004000000040400000" },
        { w => w.Write(BitConverter.GetBytes, (short)1, 2), "0001" },
    };

    [Theory, MemberData(nameof(Writes))]
    public void BinaryWriterWritesBigEndianFields(Action<BinaryStreamWriter> write, string expected)
    {
        using var writer = new BinaryStreamWriter();
        write(writer);
        Assert.Equal(expected, Convert.ToHexString(writer.ToBytes()));
        // A second call must give the same bytes, so fetching them may not drain the writer.
        Assert.Equal(expected, Convert.ToHexString(writer.ToBytes()));
    }

    [Fact]
    public void BinaryWriterRefusesTooLongTextsAndArrays()
    {
        using var writer = new BinaryStreamWriter();
        // Both sizes are one above what fits: 65535 for the unsigned text length, 32767 for the
        // signed array count.
        Assert.Throws<ArgumentException>(() => writer.WriteString(new string('a', 65536), isLongLen: true));
        Assert.Throws<ArgumentException>(() => writer.WriteInts(new int[32768]));
    }
}
