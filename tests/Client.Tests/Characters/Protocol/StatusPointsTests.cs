public class StatusPointsTests
{
    // DEX, STR, INT, MEN, VIT: not the order of the status itself.
    [Fact]
    public void PointsTravelTwice()
    {
        var points = new StatusPoints(1, 2, 3, 4, 5);
        const string narrow = "00010002000300040005", wide = "0000000100000002000000030000000400000005";
        Assert.Equal(narrow + wide, Hex(new StatusApplyRequestPacket(points)));
        Assert.Equal(narrow + "00" + wide, Hex(new ChrStatCalcRequestPacket(points)));
    }

    static string Hex(RequestPacket packet)
    {
        var codec = Codec.Writer();
        packet.Body(codec);
        return Convert.ToHexString(codec.Written);
    }
}
