using static PacketBytes;

public class StatusPointsTests
{
    // Messages store the status points in the order DEX, STR, INT, MEN, VIT, which differs from the order in the status window.
    [Fact]
    public void MessagesContainStatusPointsAsShortAndLongNumbers()
    {
        var points = new StatusPoints(1, 2, 3, 4, 5);
        const string narrow = "00010002000300040005", wide = "0000000100000002000000030000000400000005";
        Assert.Equal(narrow + wide, Write(new StatusApplyRequestPacket(points)));
        Assert.Equal(narrow + "00" + wide, Write(new ChrStatCalcRequestPacket(points)));
    }
}
