using static EquipListResponsePacket;

/// <summary>
/// Messages about gear have the right layout. The expected bytes are written by hand, because only they reveal a field in the wrong
/// position.
/// </summary>
public class EquipmentPacketsTests
{
    [Fact]
    public void EquipmentSetMessageListsSlotsInServerOrder()
    {
        var codec = Codec.Writer();
        new EquipSetSaveRequest(2, "A", [.. Enumerable.Range(1, (int)EquipParts.Max)], [.. Enumerable.Range(101, (int)AvatarParts.Max)]).Body(codec);
        var reader = Codec.Reader(codec.Written.ToArray());
        int setNo = 0;
        reader.I32(ref setNo);
        var uids = new long[45];
        reader.Each(uids, (c, ref uid) => c.I64(ref uid));
        string? name = null;
        reader.Str8(ref name);
        Assert.Equal((2, "A", 0), (setNo, name, reader.Left));
        Assert.Equal(
        [
            4, 5, 3, 1, 2, 6, 7, 9, 10, 101, 102, 103, 104, 105, 106, 107, 108, 109, 11, 12, 13, 14, 110, 111, 112, 113,
            15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 27, 28, 29, 30, 31, 32, 33, 34,
        ], uids);
    }
}
