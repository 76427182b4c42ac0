public class ServerInfoTests : GameTest
{
    public ServerInfoTests() =>
        ServerInfo.currentServerInfo = new(false, 140, "now", "host", 1, "http://r/", "v/", "web");

    public override void Dispose()
    {
        ServerInfo.currentServerInfo = null;
        StringTable.WorldName_JP_2 = "";
        base.Dispose();
    }

    static ServerInfo Current => ServerInfo.currentServerInfo!;

    [Fact]
    public void SettingFileOverridesServerOfSameGroup()
    {
        ServerInfo.OverwriteCurrentServerInfoByGroupNo(
            [new() { serverGroupNo = 120, host = "other" }, new() { serverGroupNo = 140, host = "new", webAPIHttpHost = "web2" }]);
        Assert.Equal(("now", "new", 1, "http://r/", "web2"), (Current.name, Current.host, Current.port, Current.resourceServerUrl, Current.webAPIHttpHost));
    }

    [Fact]
    public void SelectingAnotherWorldKeepsDownloadAddresses()
    {
        ServerInfo[] worlds = [new(false, 120, "jp", "host2", 2, "http://other/", "w/", "web2")];
        ServerInfo.OverwriteCurrentServerInfoFromWorldSelectMenu(130, worlds);
        Assert.Equal(140, Current.worldNo);
        ServerInfo.OverwriteCurrentServerInfoFromWorldSelectMenu(120, worlds);
        Assert.Equal((120, "host2:2", "http://r/v/"), (Current.worldNo, Current.ProxyGameServerHostPort.ToString(), Current.ResourceServerXmlUrl));
    }

    [Fact]
    public void ServerGroupShowsItsWorldName()
    {
        StringTable.WorldName_JP_2 = "Second";
        Assert.Equal(("Second", ""), (new ServerInfo { worldNo = 240 }.worldName, new ServerInfo { worldNo = 125 }.worldName));
    }

    [Fact]
    public void DataAddressFollowsConfiguredFormat()
    {
        Assert.Equal("http://r/v/", Current.DataServerDataUrl);
        Current.ProxyResourceServerDataUrlFormat = "http://p/{0}x";
        Assert.Equal($"http://p/{GameConstants.ResourceDirPath}x", Current.DataServerDataUrl);
    }

    [Fact]
    public void ServerAddressesUseCurrentGroupAndPreferTitleServers()
    {
        ServerMappingInfoList servers = [new(120, "x", 1, true), new(140, "a", 1, false), new(140, "b", 2, true)];
        Assert.Equal([new("b", 2)], servers.GetTitleServerHostArray(true));
        Assert.Equal(new("a", 1), servers.GetHost(1, default));
        Assert.Equal(new("none", 0), servers.GetHost(3, new("none", 0)));
        servers.RemoveAt(2);
        Assert.Equal([new("a", 1)], servers.GetTitleServerHostArray(false));
        servers.AddRange(Enumerable.Range(2, 30).Select(port => new ServerMappingInfo(140, "a", port, false)));
        Assert.NotEqual(servers.GetTitleServerHostArray(false), servers.GetTitleServerHostArray(true));
        servers.Clear();
        Assert.Equal(default, servers.GetTitleServerHostRandom());
    }
}
