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

    // A page can empty the first header, but not leave it out. It cannot change the second one.
    [Theory]
    [InlineData("User-Agent", "", "sms/ja/index.html", 200)]
    [InlineData("User-Agent", "", "help/characters", 200)]
    [InlineData("User-Agent", "", "sms/prepare", 403)]
    [InlineData("Sec-Fetch-Site", "same-origin", "sms/prepare", 403)]
    public void BrowsersOnlyGetHelp(string header, string value, string path, int status)
    {
        running.AddHeader(header, value);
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
