/// <summary>
/// Feeds hex strings to BinaryStreamReader and checks both the value returned and the position
/// reached, because a wrong position would spoil the fields that follow. Further tests cover
/// skipping, a negative count, use after disposal, and the byte order and size counting helpers
/// beside the reader.
/// </summary>
public class BinaryStreamReaderTests
{
    static BinaryStreamReader Over(string hex) => new(Convert.FromHexString(hex));

    /// <summary>
    /// A row holds the input, the read, the expected value and the position afterwards. Truncated
    /// input does not throw: an int with two of its four bytes gives 0 and still uses both up, a
    /// short string announcing 3 bytes but holding 2 gives null, and an array of two ints with only
    /// one complete gives 5 and 0. The last row shows that a caller's converter receives bytes
    /// already turned to the machine's order.
    /// </summary>
    public static TheoryData<string, Func<BinaryStreamReader, object?>, object?, int> Reads => new()
    {
        { "00000100", r => r.ReadInt(), 256, 4 },
        { "0102", r => r.ReadInt(), 0, 2 },
        { "8000", r => r.ReadShort(), short.MinValue, 2 },
        { "8000", r => r.ReadUShort(), (ushort)32768, 2 },
        { "02", r => r.ReadBool(), true, 1 },
        { "3042", r => r.ReadChar(), 'あ', 2 },
        { "00", r => r.ReadShortString(), "", 1 },
        { "036162", r => r.ReadShortString(), null, 3 },
        { "0002C3A9", r => r.ReadString(), "é", 4 },
        { "01020304", r => r.ReadColor32(), new Color32(1, 2, 3, 4), 4 },
        { "3F8000004000000040400000", r => r.ReadVector3(), new Vector3(1, 2, 3), 12 },
        { "00020000000500000006", r => r.ReadInts(), new[] { 5, 6 }, 10 },
        { "000200000005000000", r => r.ReadInts(), new[] { 5, 0 }, 9 },
        { "0000", r => r.ReadInts(), Array.Empty<int>(), 2 },
        { "00020002", r => r.ReadBools(), new[] { false, true }, 4 },
        { "0002000501", r => r.Read(b => BitConverter.ToInt16(b), 2, 2), new short[] { 2, 5 }, 4 },
    };

    [Theory, MemberData(nameof(Reads))]
    public void BinaryReaderExpectsBigEndianFields(string hex, Func<BinaryStreamReader, object?> read, object? expected, int position)
    {
        using var reader = Over(hex);
        Assert.Equal(expected, read(reader));
        Assert.Equal(position, reader.position);
    }

    [Fact]
    public void SkippingPastEndOfStreamLeavesNothingToRead()
    {
        // A one-byte length with one byte of text, then a two-byte length with two, so the two
        // skips use up exactly six bytes.
        using var reader = Over("0161" + "0002" + "6262");
        reader.SkipShortString();
        reader.SkipString();
        Assert.True(reader.endOfStream);
        // Skipping beyond the end is allowed, and a byte read there gives 0.
        reader.Skip(TypeSize.INT_SIZE * 6);
        Assert.Equal(0, reader.ReadByte());
    }

    /// <summary>
    /// The array count is a signed short, so FFFF means -1.
    /// </summary>
    [Fact]
    public void NegativeArrayLengthIsRefused() => Assert.Throws<InvalidDataException>(() => Over("FFFF").ReadInts());

    [Fact]
    public void ClosedBinaryReaderThrowsError()
    {
        var reader = Over("01");
        reader.Dispose();
        Assert.Throws<ObjectDisposedException>(() => reader.ReadByte());
    }

    /// <summary>
    /// Offset 2 with one block of two bytes swaps only 03 and 04; bytes outside the requested
    /// blocks keep their places.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 3, "020104030605")]
    [InlineData(2, 2, 1, "010204030506")]
    public void ByteOrderIsReversedOnlyInRequestedBlocks(int offset, int blockSize, int arraySize, string expected) =>
        Assert.Equal(expected, Convert.ToHexString(
            BinaryStreamUtil.ChangeByteOrder([1, 2, 3, 4, 5, 6], offset, blockSize, arraySize)));

    [Fact]
    public void NullStreamCountsBytesWithoutWriting()
    {
        var counter = new BinaryNullStream();
        counter.WriteBool(true);
        counter.WriteStdString("ab", lengthUseTwoBytes: false);
        Assert.Equal(8, counter.Size);
    }
}
