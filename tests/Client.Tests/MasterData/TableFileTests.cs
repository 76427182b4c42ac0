public class TableFileTests
{
    [Fact]
    public void TheHeaderGivesVersionAndOffsets()
    {
        using var reader = new BinaryStreamReader(Convert.FromHexString("000000" + "010205" + "0000000C" + "00000003" + "0010" + "FFFE"));
        var header = DataAbstract.ReadHeader(reader);
        Assert.Equal((new Version(1, 2, 0, 5), 205, 3), (header.version, header.buildVersion, header.elementCount));
        Assert.Equal([16, 32, 30], header.elementOffsets);
    }

    [Theory]
    [InlineData("0000000102050000000CFFFFFFFF")]
    [InlineData("0000000102050000000C7FFFFFFF")]
    public void RefusesACountThatCannotBe(string hex) =>
        Assert.Throws<InvalidDataException>(() => DataAbstract.ReadHeader(new(Convert.FromHexString(hex))));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void ReadsBackTheElementsItWrote(int count)
    {
        byte[][] elements = [[1, 2], [], [3]];
        using var reader = new BinaryStreamReader(TableFile.Write(elements[..count]));
        var offsets = DataAbstract.ReadHeader(reader).elementOffsets;
        Assert.Equal(elements[..count], offsets.Select((_, i) => DataAbstract.ReadElementBytes(reader, offsets, i)));
    }

    [Fact]
    public void OnlyTheLastElementMayBeLong()
    {
        TableFile.Write([[1], new byte[40_000]]);
        Assert.Throws<InvalidDataException>(() => TableFile.Write([new byte[40_000], [1]]));
    }

    [Fact]
    public void NoticesEveryCutAndEveryChangedByte()
    {
        var file = Row.File("1A", "2B", "3C");
        TableFile.Check(file);
        for (var i = 0; i < file.Length; i++)
        {
            Assert.Throws<InvalidDataException>(() => TableFile.Check(file[..i]));
            var changed = file.ToArray();
            changed[i] ^= 0x40;
            Assert.Throws<InvalidDataException>(() => TableFile.Check(changed));
        }
    }
}
