/// <summary>
/// Checks the binary table format from both ends: hand-written hex goes through
/// DataAbstract.ReadHeader, and files built by TableFile.Write are read back as raw records or
/// through real tables. A reader gets a header first and uses its offsets to cut out single
/// records. The version bytes in the header decide which columns a table expects, so old layouts
/// are imitated by changing those bytes after writing.
/// </summary>
public class TableFileTests
{
    [Fact]
    public void TableHeaderContainsVersionAndRecordOffsets()
    {
        // The last two values are signed two-byte steps between record starts: 16 + 16 = 32, then
        // 32 - 2 = 30. Three records thus need two steps.
        using var reader = new BinaryStreamReader(Convert.FromHexString("000000" + "010205" + "0000000C" + "00000003" + "0010" + "FFFE"));
        var header = DataAbstract.ReadHeader(reader);
        Assert.Equal((new Version(1, 2, 0, 5), 205, 3), (header.version, header.buildVersion, header.elementCount));
        Assert.Equal([16, 32, 30], header.elementOffsets);
    }

    /// <summary>
    /// The counts are -1 and 2,147,483,647, and the bytes end right after them. ReadHeader must
    /// throw exactly InvalidDataException, not run into the end of the data.
    /// </summary>
    [Theory]
    [InlineData("0000000102050000000CFFFFFFFF")]
    [InlineData("0000000102050000000C7FFFFFFF")]
    public void ImpossibleRecordCountInTableIsRefused(string hex) =>
        Assert.Throws<InvalidDataException>(() => DataAbstract.ReadHeader(new(Convert.FromHexString(hex))));

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void TableFileReturnsRecordsAsWritten(int count)
    {
        byte[][] elements = [[1, 2], [], [3]];
        using var reader = new BinaryStreamReader(TableFile.Write(elements[..count]));
        var offsets = DataAbstract.ReadHeader(reader).elementOffsets;
        Assert.Equal(elements[..count], offsets.Select((_, i) => DataAbstract.ReadElementBytes(reader, offsets, i)));
    }

    [Fact]
    public void OnlyLastTableRecordMayBeLong()
    {
        // A step holds at most 32,767, so a 40,000-byte record fits only where no other record
        // starts after it.
        TableFile.Write([[1], new byte[40_000]]);
        Assert.Throws<InvalidDataException>(() => TableFile.Write([new byte[40_000], [1]]));
    }

    [Fact]
    public void MissingLastColumnIsNotReadFromNextRecord()
    {
        var guardians = new GuildGuardianInfoListData();
        // Each record stops before previewID. Reading on past the end of the first record would
        // meet the bytes of the second, which start with 8, instead of giving 0.
        guardians.Create(TableFile.Write([.. from monster in (byte[])[7, 8] select (byte[])[0, 0, 0, monster, .. new byte[9 * TypeSize.INT_SIZE]]]));
        Assert.Equal([(7, 0), (8, 0)], guardians.values.Select(guardian => (guardian.mob_no, guardian.previewID)));
    }

    /// <summary>Records of an older version are read correctly, even in a file with a high build version.</summary>
    [Fact]
    public void OldTableVersionsAreReadInTheirOwnFormat()
    {
        static byte[] File(byte revision, params string[] elements)
        {
            var file = TableFile.Write([.. elements.Select(hex => Convert.FromHexString(hex.Replace(" ", "")))]);
            // Bytes 4 and 5 are the second and last parts of the version, as the header test shows
            // with 1.2.0.5.
            file[4] = 1;
            file[5] = revision;
            return file;
        }

        var nodes = new SkillTreeNodeData();
        var ignored = new string('0', 36);
        nodes.Create(File(1, $"03 00000007 {ignored} 02", $"03 00000008 {ignored}"));
        Assert.Equal([(7, 2), (8, 0)], nodes.Find(3).Select(node => (node.skillItemNo, node.skillCategoryNo)));
        // Revision 2 adds a four-byte key at the end. Its low byte equals the old one-byte key 03,
        // so a mix-up of the two would show.
        nodes.Create(File(2, $"03 00000007 {ignored} 02 00000103"));
        Assert.Equal(7, nodes.Find(0x103).Single().skillItemNo);

        var jobs = new SecondFeatureSettingData();
        var upToLevel = "00000014";
        var upToJobs = new string('0', 2 * 169);
        jobs.Create(File(4, $"03 {upToLevel} {upToJobs} 00000009"));
        Assert.Equal((20, 9), (jobs.Find(3)!.unlockLevel, jobs.Find(3)!.forceUnlockItemNo));
        jobs.Create(File(5, $"00 {upToLevel} {upToJobs} 00000103 00000009"));
        Assert.Equal((20, 9), (jobs.Find(0x103)!.unlockLevel, jobs.Find(0x103)!.forceUnlockItemNo));

        var motions = new SysmotionData();
        const string motion = "00 FF 03 72756E 00 00 00000000 01";
        motions.Create(File(2, motion, motion));
        Assert.Equal("", motions.Find(0, 1, 0, "run")!.soundPath);
        motions.Create(File(3, motion + "01 53 00000000"));
        Assert.Equal("S", motions.Find(0, 1, 0, "run")!.soundPath);
    }
}
