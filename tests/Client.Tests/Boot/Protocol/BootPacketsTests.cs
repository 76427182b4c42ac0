/// <summary>
/// Checks that server groups are read into one flat list and that a reply ending inside an entry is
/// marked as not whole.
/// </summary>
public class BootPacketsTests
{
    [Fact]
    public void ServerListIsReadByGroupAndTruncatedListIsDetected()
    {
        var reply = new GetProcessMappingResponse();
        // Group 0x8C is 140 and has two entries, each with name length, name, port and flag: 01 61
        // 01BB 01 is "a", port 443, true. Group 120 is empty and adds nothing.
        reply.Body(Codec.Reader(Convert.FromHexString("0000008C02" + "016101BB01" + "016201BC00" + "0000007800")));
        Assert.Equal([new(140, "a", 443, true), new(140, "b", 444, false)], reply.infoS);
        Assert.True(reply.isWhole);
        reply.Body(Codec.Reader(Convert.FromHexString("0000008C02" + "016101BB01" + "0162")));
        Assert.False(reply.isWhole);
    }
}
