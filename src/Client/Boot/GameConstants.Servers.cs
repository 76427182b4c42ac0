using static LanguageType;

// Server groups that players can reach. Each access creates a new object, because the region's settings file later changes the object of
// the current group.
public static partial class GameConstants
{
    public const int PUBLIC_INTERNATIONAL_SERVER_NO = 140;
    public const int STATING_INTERNATIONAL_SERVER_NO = 105;
    public const int QA_INTERNATIONAL_SERVER_NO = 90;
    public const int DEVELOP_INTERNATIONAL_SERVER_NO = 20;

    public const int internationalServerGroupNo = PUBLIC_INTERNATIONAL_SERVER_NO;

    const string ResourceFolder = "game_resourses_pub/";

    public static ServerInfo publicServerInfoJp1 =>
        new(false, 120, "[本番]日本", WithoutPort(gameServerHostJp), 33100, ResourceServer, ResourceFolder, webAPIHttpHostPubJp, ProxyWebSiteCode.Jp);

    public static ServerInfo publicServerInfoEn => International("[本番]英語", webAPIHttpHostPubEn, ProxyWebSiteCode.Eng);
    public static ServerInfo publicServerInfoKr => International("[本番]韓国", webAPIHttpHostPubKr, ProxyWebSiteCode.Kr);
    public static ServerInfo publicServerInfoTw => International("[本番]台湾", webAPIHttpHostPubTw, ProxyWebSiteCode.Tw);
    public static ServerInfo publicServerInfoTh => International("[本番]タイ", webAPIHttpHostPubTh, ProxyWebSiteCode.Thailand);
    public static ServerInfo publicServerInfoFr => International("[本番]フランス", webAPIHttpHostPubFr, ProxyWebSiteCode.Fr);
    public static ServerInfo publicServerInfoDe => International("[本番]ドイツ", webAPIHttpHostPubDe, ProxyWebSiteCode.De);
    public static ServerInfo publicServerInfoPt => International("[本番]ポルトガル", webAPIHttpHostPubPt, ProxyWebSiteCode.Pt);
    public static ServerInfo publicServerInfoRu => International("[本番]ロシア", webAPIHttpHostPubRu, ProxyWebSiteCode.Ru);
    public static ServerInfo publicServerInfoEs => International("[本番]スペイン", webAPIHttpHostPubEs, ProxyWebSiteCode.Es);
    public static ServerInfo publicServerInfoCn => International("[本番]中国", webAPIHttpHostPubCn, ProxyWebSiteCode.Cn);

    /// <summary>Server group to which new players of this language are assigned.</summary>
    public static ServerInfo PublicServerInfo => StringTable.languageType switch
    {
        Japanese => publicServerInfoJp1,
        Korean => publicServerInfoKr,
        Chinese => publicServerInfoCn,
        Taiwanese => publicServerInfoTw,
        Thai => publicServerInfoTh,
        French => publicServerInfoFr,
        German => publicServerInfoDe,
        Portuguese => publicServerInfoPt,
        Russian => publicServerInfoRu,
        Spanish => publicServerInfoEs,
        _ => publicServerInfoEn,
    };

    public static string WebAPIHttpHost => ServerInfo.currentServerInfo?.webAPIHttpHost ?? "";

    public static bool IsInternationalServer(int worldNo) => worldNo == internationalServerGroupNo;

    /// <summary>Whether players must switch to another world for duels and sieges. Players of all worlds meet there.</summary>
    public static bool fightsElsewhere =>
        PlannerSetting.instance.enableInternationalServer && !IsInternationalServer(ServerInfo.currentServerInfo?.serverGroupNo ?? 0);

    static string ResourceServer => $"https://{resourceServerHost}/";

    static ServerInfo International(string name, string webApiHost, ProxyWebSiteCode site) =>
        new(false, PUBLIC_INTERNATIONAL_SERVER_NO, name, WithoutPort(gameServerHostEn), 32100, ResourceServer, ResourceFolder, webApiHost, site);

    // Host name without its port, because the port of the game server comes from the server group and later from the region's settings
    // file.
    static string WithoutPort(string host) => host.Split(':')[0];
}
