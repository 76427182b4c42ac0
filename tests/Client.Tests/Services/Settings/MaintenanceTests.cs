public class MaintenanceTests : ServicesTest
{
    const string File = "/game_resourses_pub/Maintenance_PC.xml";

    [Theory]
    [InlineData(true, "", LanguageType.English, "", false)]
    [InlineData(true, "ja en", LanguageType.Korean, "en", true)]
    [InlineData(false, "ja en", LanguageType.Japanese, "ja", false)]
    [InlineData(true, "ja ko", LanguageType.Thai, "ja", true)]
    public void MaintenanceNoticeUsesBestAvailableLanguage(bool isMaintenance, string codes, LanguageType language, string found, bool isInForce)
    {
        var setting = new MentenansSetting
        {
            isMaintenance = isMaintenance,
            mentenansInfos = [.. codes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(code => new MaintenanceInfo { langCode = code })],
        };
        var notice = setting.FindMentenansInfo(language);
        Assert.Equal((found, isInForce), (notice.langCode, notice.Enable));
    }

    [Fact]
    public void UpdateNoticeUsesGeneralVersionAndLinkIfLanguageHasNone()
    {
        var setting = CommonUtilBase.LoadFromXmlBinThrowsException<MentenansSetting>([.. """
            <Maintenance><AptitudeVersions>
              <AptitudeVersion><DistributionCode>GooglePlay</DistributionCode><Version>9.0</Version></AptitudeVersion>
              <AptitudeVersion><DistributionCode>Windows</DistributionCode><Version>2.1</Version><URL>u</URL><Text>t</Text>
                <UpdateInfos><UpdateInfo><LangCode>en</LangCode><Text>own</Text></UpdateInfo></UpdateInfos></AptitudeVersion>
            </AptitudeVersions></Maintenance>
            """u8]);
        var info = setting.aptitudeVersion.FindUpdateInfo(LanguageType.English);
        Assert.Equal((new Version(2, 1, 0, 0), "u", "own"), (info.versionCode, info.url, info.text));
        Assert.Equal(new Version(9, 0, 0, 0), setting.FindAptitudeVersion(DistributionCode.GooglePlay).updateInfo.versionCode);
    }

    [Theory]
    [InlineData("<Maintenance><broken", 200)]
    [InlineData("", 404)]
    public void MissingMaintenanceFileEndsGameWithMessage(string file, int status)
    {
        StringTable.LoginUI_Error = "no file";
        Server.Page(File, file, status);
        Run(Morvik.CommonUtil.CheckEmergencyStop(_ => Assert.Fail("Nobody may play.")));
        Assert.Equal(["no file"], Messages);
        Assert.True(GameLoop.IsQuitting);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EmergencyShutdownShowsNoticeAndEndsGame(bool isVisit)
    {
        HttpHosts.Visited = isVisit ? new($"http://{Server.Host}/") : null;
        Server.Page(File, $"""
            <Maintenance><EmergencyInfos><MaintenanceInfo>
              <Enable>true</Enable><LangCode>en</LangCode><Url>http://{Server.Host}/</Url><Text>stop</Text>
            </MaintenanceInfo></EmergencyInfos></Maintenance>
            """);
        Run(Morvik.CommonUtil.CheckEmergencyStop(isStopped => Assert.True(isStopped)));
        Assert.Equal(["stop"], Messages);
        // The owner of a visited world cannot open pages in the player's browser.
        Assert.Equal(isVisit ? [] : [$"http://{Server.Host}/"], Machine.Opened);
        Assert.True(GameLoop.IsQuitting);
    }

    [Theory]
    [InlineData("""{"is_game_maintenance":false}""", true)]
    [InlineData("""{"is_game_maintenance":"yes"}""", true)]
    [InlineData("""{"is_game_maintenance":true}""", false)]
    public void WebServiceCanCloseGameForMaintenance(string answer, bool isOpen)
    {
        Server.Page("/torvane/gamemaintenance/", answer);
        var mayPlay = false;
        Run(Morvik.CommonUtil.CheckMentenans(isClosed => mayPlay = !isClosed));
        Assert.Equal((isOpen, !isOpen), (mayPlay, GameLoop.IsQuitting));
    }

    [Fact]
    public void UnresponsiveMaintenanceServiceDoesNotBlockStart()
    {
        Server.Page("/torvane/gamemaintenance/", _ => null);
        var mayPlay = false;
        var begin = Clock.Now;
        Run(Morvik.CommonUtil.CheckMentenans(isClosed => mayPlay = !isClosed));
        Assert.True(mayPlay && Clock.Now - begin < 10, $"After {Clock.Now - begin} seconds: {mayPlay}");
    }

    [Theory]
    [InlineData("0.0.1", false)]
    [InlineData("900.0", true)]
    public void OutdatedClientIsSentToUpdatePage(string required, bool isTooOld)
    {
        Server.Page(File, $"""
            <Maintenance><AptitudeVersions><AptitudeVersion>
              <Version>{required}</Version><URL>https://example.com/new</URL>
            </AptitudeVersion></AptitudeVersions></Maintenance>
            """);
        Run(Check());
        Assert.Equal(isTooOld, GameLoop.IsQuitting);
        Assert.Equal(isTooOld ? 1 : 0, Machine.Opened.Count);

        static System.Collections.IEnumerator Check()
        {
            yield return Services.mentenansSettingService.Refresh(null, true);
            yield return InitGameSystem.VersionCheck();
        }
    }

    [Theory]
    [InlineData("0000018BCFE56800", 1700000000)]
    [InlineData("0000000000000000", null)]
    [InlineData("FFFFFFFFFFFFFFFF", null)]
    public void ServerMessageContainsMaintenanceTime(string body, int? seconds)
    {
        var reply = new GetMaintenanceTimeResponsePacket();
        reply.Body(Codec.Reader(Convert.FromHexString(body)));
        Assert.Equal(seconds is { } s ? DateTimeOffset.FromUnixTimeSeconds(s).LocalDateTime : null, reply.maintenanceTime);
    }
}
