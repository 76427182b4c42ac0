using System.IO.Compression;

namespace LocalServer;

public sealed class WebServerTests : ServerTest
{
    // The client's own classes read the answers, because a misspelt element would otherwise go unnoticed.
    [Theory]
    [InlineData("")]
    [InlineData("En")]
    public void SettingFilesNameThePortsOfThisServer(string language)
    {
        var region = Read<MorvikSetting>($"MorvikSetting{language}.xml");
        Assert.Equal([120, 140], region.ServerInfoList!.Select(server => server.serverGroupNo));
        Assert.All(region.ServerInfoList!, server =>
        {
            Assert.Equal(("127.0.0.1", Server.GamePort), (server.host, server.port));
            Assert.Equal(new Uri(Server.Address, ContentFiles.Path), new(server.ResourceServerXmlUrl));
            Assert.Equal(Server.Address.Authority, server.webAPIHttpHost);
        });
        Assert.Equal((false, 4097), (region.ForWindows!.IgnoreStartupWebApiAll, region.ForWindows.NeoAuthLoginOverloadErrorCode));
        Assert.Equal("1.0.0", Read<PlannerSetting>($"PlannerSetting{language}.xml").version);
    }

    [Theory]
    [InlineData(LanguageType.English, "newer game")]
    [InlineData(LanguageType.German, "newer game")]
    [InlineData(LanguageType.Japanese, "新しい")]
    public void OutdatedGameVersionGetsUpdateInstructionsInItsLanguage(LanguageType language, string wayOut)
    {
        var required = Read<MentenansSetting>("Maintenance_PC.xml").FindAptitudeVersion(DistributionCode.Windows).FindUpdateInfo(language);
        Assert.Equal(Device.Version.Split('+')[0], required.version);
        Assert.Contains(wayOut, required.text);
    }

    [Fact]
    public void DownloadedTablesContainServerAddress()
    {
        var zip = new ZipArchive(new MemoryStream(running.Fetch("game_resourses_pub/dat.zip")));
        var mappings = GlobalResourceLoader.CreateServerMappingList(GlobalResourceLoader.BundleResourceLoadBin(zip, "data/ServerMappings")!);
        Assert.All(mappings, mapping => Assert.Equal((new HostAndPort("127.0.0.1", Server.GamePort), true), (mapping.Host, mapping.is_title_server)));
    }

    [Theory]
    [InlineData("game_resourses_pub/win1/a.txt", 200)]
    [InlineData("game_resourses_pub/win1/b.txt", 404)]
    [InlineData("game_resourses_pub/..%2Fdata%2Fworld.db", 404)]
    [InlineData("game_resourses_pub/%2Fetc%2Fpasswd", 404)]
    [InlineData("win1/a.txt", 404)]
    [InlineData("help/", 404)]
    [InlineData("pictures/", 404)]
    [InlineData("sms/ja/index.html", 200)]
    public void OnlyContentAndPagesAreServed(string path, int status)
    {
        Directory.CreateDirectory(Path.Combine(running.Content, "win1"));
        File.WriteAllText(Path.Combine(running.Content, "win1", "a.txt"), "a");
        Assert.Equal(status, running.Ask(path).status);
    }

    // What browsers say of a page that was opened by the game or from the address bar, of links and scripts of a page at this address, which may be
    // that of a world visited before, and of other pages. The last ones are WebSockets, for which some browsers do not name the site.
    [Theory]
    [InlineData("sms/ja/index.html", "127.0.0.1", "none", "", 200)]
    [InlineData("help/characters", "localhost", "same-origin", "", 200)]
    [InlineData("sms/prepare", "127.0.0.1", "same-origin", "", 403)]
    [InlineData("help/characters", "127.0.0.1", "cross-site", "", 403)]
    [InlineData("help/characters", "127.0.0.1", "same-site", "", 403)]
    [InlineData("help/characters", "pages.example.com", "same-origin", "", 403)]
    [InlineData("help/characters", "127.0.0.1:32080", "", "http://127.0.0.1:32080", 403)]
    [InlineData("help/characters", "127.0.0.1:32080", "", "null", 403)]
    public void WebPagesCanOnlyOpenHelp(string path, string host, string site, string origin, int status)
    {
        running.AddHeader("Host", host);
        running.AddHeader("Sec-Fetch-Site", site);
        running.AddHeader("Origin", origin);
        Assert.Equal(status, running.Ask(path).status);
    }

    [Fact]
    public void UnreadableWebFormReturnsBadRequest() => Assert.Equal(400, running.Ask("account/login", ("secret", "\0")).status);

    // Megabytes in a form that a page repeats, or in a picture with compressed texts, would stop the world for a second. The largest picture of a
    // client takes up 94 kB.
    [Theory]
    [InlineData("sms/code", 20_000, 413)]
    [InlineData("ImageUpload/post", 94_000, 401)]
    [InlineData("ImageUpload/post", 200_000, 413)]
    public void OnlyFormsWithPicturesCanBeLong(string path, int length, int status) => Assert.Equal(status, running.Ask(path, ("code", new('a', length))).status);

    [Fact]
    public void WebPagesOpenOnlyForSignedInPlayers()
    {
        var (id, token, _) = running.SignIn();
        (int status, string text) Open(string page, string key) =>
            running.Ask("shop/login", ("dravono_id", id), ("dravono_token", key), ("redirect_page", page));
        Assert.Contains("News", Open("/shop_information/", token).text);
        Assert.Contains("<a href=\"/help/fighting\">Walking and fighting</a>", Open("/shop_contact/", token).text);
        Assert.Contains("nobody to write to", Open("/invite/", token).text);
        Assert.Equal(401, Open("/shop_information/", "guessed").status);
    }

    T Read<T>(string file) => CommonUtilBase.LoadFromXmlBinThrowsException<T>(running.Fetch(ContentFiles.Path + file));
}
