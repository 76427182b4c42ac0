public class SettingFileTests : ServicesTest
{
    const string Folder = "/game_resourses_pub/";

    (bool, string?, string?) _result;

    public SettingFileTests()
    {
        Server.Page(Folder + "Maintenance_PC.xml", "<Maintenance/>");
        Server.Page(Folder + "PlannerSettingEn.xml", "<PlannerSetting/>");
        Server.Page(Folder + "MorvikSettingEn.xml", "<MorvikSetting/>");
    }

    void Download() => Run(CommonUtil.DownloadMorvikSettingXml((isSuccess, fetching, reading) => _result = (isSuccess, fetching, reading)));

    [Fact]
    public void RegionalSettingsOverrideCurrentServer()
    {
        Server.Page(Folder + "MorvikSettingEn.xml", """
            <MorvikSetting>
              <Unknown>1</Unknown>
              <ServerInfoList>
                <ServerInfo><serverGroupNo>120</serverGroupNo><host>japan</host></ServerInfo>
                <ServerInfo><serverGroupNo>1</serverGroupNo><host>127.0.0.1</host><port>0</port><proxyWebSiteCode>Kr</proxyWebSiteCode><worldNo>140</worldNo></ServerInfo>
              </ServerInfoList>
              <ForWindows>
                <PlayerPrefsDelKey><string>a</string><string>b</string></PlayerPrefsDelKey>
                <LoadingBackImageList><ImageUrlData><ImgUrl>x</ImgUrl></ImageUrlData></LoadingBackImageList>
                <ACShopInReviewProductIds><int>5</int></ACShopInReviewProductIds>
              </ForWindows>
            </MorvikSetting>
            """);
        Download();

        Assert.Equal((true, null, null), _result);
        var current = ServerInfo.currentServerInfo!;
        Assert.Equal(("127.0.0.1", 32100, ProxyWebSiteCode.Kr), (current.host, current.port, current.proxyWebSiteCode));
        var data = MorvikSetting.Instance.GetDataOnPlatform()!;
        Assert.Equal(["a", "b"], data.PlayerPrefsDelKey!);
        Assert.Equal(-110, data.LoadingBackImageList![0].mainProgressY);
        Assert.Equal([5], data.ACShopInReviewProductIds);
        Assert.True(data.IgnoreStartupCourseInfoWebApi);
    }

    [Theory]
    [InlineData(LanguageType.Korean, "Kr", "second first")]
    [InlineData(LanguageType.French, "Fr", "first second")]
    [InlineData(LanguageType.Hindi, "En", "first second")]
    public void SettingsAreDownloadedFromSecondHostIfFirstFails(LanguageType language, string suffix, string order)
    {
        using var second = new WebServer();
        var hosts = Path.Combine(UserFolders.Data, ServiceHosts.FileName);
        File.WriteAllText(hosts, $$"""{ "morvikSettingXmlHostTw": "{{second.Host}}" }""");
        ServiceHosts.Load(hosts);
        StringTable.languageType = language;
        var asked = new List<string>();
        Server.Page($"{Folder}MorvikSetting{suffix}.xml", _ => Note("first"));
        second.Page($"{Folder}MorvikSetting{suffix}.xml", _ => Note("second"));
        Download();

        Assert.Equal(order, string.Join(' ', asked.Distinct()));
        Assert.False(_result.Item1);

        (int, byte[])? Note(string host)
        {
            asked.Add(host);
            return (200, []);
        }
    }

    [Theory]
    [InlineData("<MorvikSetting><ServerInfoList>")]
    [InlineData("<Other/>")]
    [InlineData("<!DOCTYPE x [<!ENTITY e SYSTEM 'file:///etc/passwd'>]><MorvikSetting><NoticeMessage>&e;</NoticeMessage></MorvikSetting>")]
    public void UnreadableSettingFileChangesNothing(string file)
    {
        var before = MorvikSetting.Instance;
        Server.Page(Folder + "MorvikSettingEn.xml", file);
        Download();
        Assert.Equal((false, null), (_result.Item1, _result.Item2));
        Assert.NotEmpty(_result.Item3!);
        Assert.Same(before, MorvikSetting.Instance);
    }

    [Fact]
    public void DownloadedEventSettingsChangeEventTimeZone()
    {
        Server.Page(Folder + "PlannerSettingEn.xml",
            """
            <PlannerSetting>
              <Version>1.2.0</Version>
              <CorrectionUTCTimeHours>9</CorrectionUTCTimeHours><CorrectionUTCTimeMinute>-30</CorrectionUTCTimeMinute>
            </PlannerSetting>
            """);
        Run(CommonUtil.DownloadPlannerSettingXml((isSuccess, _, _) => Assert.True(isSuccess)));
        Assert.Equal("1.2.0", PlannerSetting.instance.version);
        Assert.Equal(TimeSpan.FromHours(8.5), CommonUtilBase.eventTimeOffset);
    }

    [Theory]
    [InlineData(false, "new", 5)]
    [InlineData(true, "old", 0)]
    public void ChangedTablesAreReloadedOrReported(bool isOnlyReported, string marker, int port)
    {
        new SceneObject("Net").Add<NetManager>();
        GlobalResources.XlsDatDateInfo = "old";
        ServerInfo.currentServerInfo!.serverGroupNo = 1;
        ServerInfo.currentServerInfo.serverMappingInfoList = [new(1, "", 0, true)];
        Server.Page(Folder + "XlsDatRevisionInfo.txt", "new \r\nmore");
        Server.Page(Folder + "multilingual.zip", _ => (200, TestArchive.Of(("EnglishWordings", TableFile.Write([])))));
        Server.Page(Folder + "dat.zip", _ => (200, TestArchive.Of(("ServerMappings", TestArchive.Mappings))));

        var isChanged = false;
        Run(CommonUtil.CheckMorvikSettingTask(changed => isChanged = changed, isOnlyReported));
        Assert.True(isChanged);
        Assert.Equal(marker, GlobalResources.XlsDatDateInfo);
        Assert.Equal(port, ServerInfo.currentServerInfo.serverMappingInfoList.Single().connection_port);
        Assert.Equal((7, 7), (NetManager.inst.progress_max, NetManager.inst.progress_current));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FailedTableDownloadEndsGameAndIsRetriedNextTime(bool isDamaged)
    {
        if (isDamaged)
        {
            Server.Page(Folder + "multilingual.zip", _ => (200, TestArchive.Of(("EnglishWordings", TableFile.Write([])))));
            Server.Page(Folder + "dat.zip", _ => (200, [80, 75, 3, 4, 1]));
        }
        new SceneObject("Net").Add<NetManager>();
        GlobalResources.XlsDatDateInfo = "old";
        Server.Page(Folder + "XlsDatRevisionInfo.txt", "new");
        Run(CommonUtil.CheckMorvikSettingTask());
        Assert.True(GameLoop.IsQuitting);
        Assert.Single(Messages);
        Assert.Equal("old", GlobalResources.XlsDatDateInfo);
    }
}
