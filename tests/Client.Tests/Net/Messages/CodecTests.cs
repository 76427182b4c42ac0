public class CodecTests
{
    record struct Mail(int No, string? Title)
    {
        public int No = No;
        public string? Title = Title;
    }

    static byte[] Write(Action<Codec> body)
    {
        var codec = Codec.Writer();
        body(codec);
        return codec.Written.ToArray();
    }

    [Theory]
    [InlineData(37, "25")]
    [InlineData(255, "FF")]
    [InlineData(256, "010100")]
    [InlineData(1, "010001")]
    public void MessageIdUsesOneOrThreeBytes(int id, string hex)
    {
        var bytes = Write(c => c.PacketId(ref id));
        Assert.Equal(hex, Convert.ToHexString(bytes));
        var read = 0;
        Codec.Reader(bytes).PacketId(ref read);
        Assert.Equal(id, read);
    }

    [Fact]
    public void SeatNumberIsRestoredFromItsTwoBytes()
    {
        SeatNo seat = 0x1234, read = 0;
        var bytes = Write(c =>
        {
            c.SeatNoLo(ref seat);
            c.SeatNoHi(ref seat);
        });
        Assert.Equal([0x34, 0x12], bytes);
        var codec = Codec.Reader(bytes);
        codec.SeatNoLo(ref read);
        codec.SeatNoHi(ref read);
        Assert.Equal(seat, read);
    }

    [Fact]
    public void ColourNumberStartsWithAlpha() => Assert.Equal(0x40102030, new Color32(0x10, 0x20, 0x30, 0x40).toArgb());

    [Fact]
    public void SmallNumbersKeepTheirSignInWiderFields()
    {
        short low = -2;
        sbyte lower = -3;
        ushort high = 65535;
        Assert.Equal("FFFFFFFEFFFFFFFD0000FFFF", Convert.ToHexString(Write(c =>
        {
            c.I32(ref low);
            c.I32(ref lower);
            c.I32(ref high);
        })));
    }

    [Fact]
    public void MissingEndOfMessageIsReadAsZeros()
    {
        var number = 7;
        var text = "old";
        var codec = Codec.Reader([0, 5]);
        codec.I32(ref number);
        Assert.Equal((0, 2), (number, codec.Left));
        codec.Str16(ref text);
        codec.I16(ref number);
        Assert.Equal(("", 0, 0), (text, number, codec.Left));
    }

    [Fact]
    public void LongTextIsCutBeforeIncompleteCharacter()
    {
        string? text = new string('a', 253) + "é" + "é", read = null;
        var bytes = Write(c => c.Str8(ref text));
        Codec.Reader(bytes).Str8(ref read);
        Assert.Equal(new string('a', 253) + "é", read);
        text = new string('a', 252) + "😀";
        Codec.Reader(Write(c => c.Str8(ref text))).Str8(ref read);
        Assert.Equal(new string('a', 252), read);
    }

    [Fact]
    public void ListRecordsCanHaveOptionalAdditionalValues()
    {
        Mail[] mails = [new(1, "one"), new(2, null), new(3, "three")];
        Mail[]? read = null;
        void Body(Codec c, ref Mail[]? items)
        {
            c.List16(ref items, (c, ref mail) => c.U8(ref mail.No));
            c.Sparse16(items, mail => mail.Title is not null, (c, ref mail) => c.Str8(ref mail.Title));
        }
        var bytes = Write(c => Body(c, ref mails!));
        Assert.Equal("0003" + "010203" + "0002" + "0000036F6E65" + "0002057468726565", Convert.ToHexString(bytes));
        Body(Codec.Reader(bytes), ref read);
        Assert.Equal(mails, read);
        bytes[8] = 3;
        Assert.Throws<InvalidDataException>(() => Body(Codec.Reader(bytes), ref read));
    }

    [Fact]
    public void LongListIsReadCompletely()
    {
        int[]? numbers = [.. Enumerable.Range(0, 1000)], read = null;
        Codec.Reader(Write(c => c.List32(ref numbers, (c, ref n) => c.I16(ref n)))).List32(ref read, (c, ref n) => c.I16(ref n));
        Assert.Equal(numbers, read);
    }

    [Theory]
    [InlineData("7FFFFFFF00000000")]
    [InlineData("0000000200000001")]
    public void ImpossibleListCountIsRefused(string hex)
    {
        long[]? numbers = null;
        Assert.Throws<InvalidDataException>(() =>
            Codec.Reader(Convert.FromHexString(hex)).List32(ref numbers, (c, ref n) => c.I64(ref n)));
    }

    [Fact]
    public void ListWithoutCountFieldEndsBeforeFollowingFields()
    {
        List<long>? picked = null;
        Codec.Reader([0, 0, 0, 0, 0, 0, 0, 9, 1]).Rest(ref picked, (c, ref n) => c.I64(ref n), behind: 1);
        Assert.Equal([9], picked);
    }
}
