using System.Globalization;

namespace LocalServer;

/// <summary>
/// Setting files from which clients read all other addresses. There is one file for each language, all with the same contents.
/// </summary>
public static class SettingFiles
{
    public const string Host = "127.0.0.1";

    /// <summary>IDs of player groups: the first for Japanese players, the second for all others.</summary>
    public static readonly int[] Groups = [120, 140];

    /// <summary>Background pictures of the loading screen when it shows no tips.</summary>
    static readonly string[] LoadingPictures = ["loom", "quay", "heights"];

    // Kinds of shop pages that clients request. All of them lead to the same help page.
    static readonly string[] ShopPages = ["Pickup", "Beginner", "Equip", "Item", "Avatar", "Other", "Shop"];

    static readonly string[] Languages = ["", "Kr", "Cn", "Tw", "Th", "Fr", "De", "Pt", "Ru", "Es", "En"];

    public static void Add(WebCalls calls, Uri address, int gamePort, TimeSpan eventOffset)
    {
        var region = WebAnswer.Xml(Region(address, gamePort));
        var planner = WebAnswer.Xml(string.Create(CultureInfo.InvariantCulture, $"""
            <PlannerSetting>
              <Version>1.0.0</Version>
              <CorrectionUTCTimeHours>{eventOffset.Hours}</CorrectionUTCTimeHours>
              <CorrectionUTCTimeMinute>{eventOffset.Minutes}</CorrectionUTCTimeMinute>
            </PlannerSetting>
            """));
        foreach (var language in Languages)
        {
            calls.Add($"{ContentFiles.Path}MorvikSetting{language}.xml", _ => region);
            calls.Add($"{ContentFiles.Path}PlannerSetting{language}.xml", _ => planner);
        }
        var otherVersion = Texts.OtherVersion(GameVersion.Text);
        calls.Add($"{ContentFiles.Path}Maintenance_PC.xml", _ => WebAnswer.Xml($"""
            <Maintenance>
              <AptitudeVersions>
                <AptitudeVersion>
                  <DistributionCode>Windows</DistributionCode>
                  <Version>{GameVersion.Text}</Version>
                  <UpdateInfos>
                    <UpdateInfo><LangCode>en</LangCode><Text>{otherVersion.English}</Text></UpdateInfo>
                    <UpdateInfo><LangCode>ja</LangCode><Text>{otherVersion.Japanese}</Text></UpdateInfo>
                  </UpdateInfos>
                </AptitudeVersion>
              </AptitudeVersions>
            </Maintenance>
            """));
    }

    static string Region(Uri address, int gamePort)
    {
        var servers = string.Concat(Groups.Select(group => $"""

                <ServerInfo>
                  <serverGroupNo>{group}</serverGroupNo>
                  <host>{Host}</host>
                  <port>{gamePort}</port>
                  <resourceServerUrl>{address}</resourceServerUrl>
                  <resourceDirPathForVersion>{ContentFiles.Path}</resourceDirPathForVersion>
                  <webAPIHttpHost>{address.Authority}</webAPIHttpHost>
                </ServerInfo>
            """));
        var shopHelp = string.Concat(ShopPages.Select(page => $"    <ACShopHelpUrl{page}>/help/coins/</ACShopHelpUrl{page}>\n        "));
        var pictures = string.Concat(LoadingPictures.Select(name =>
            $"<ImageUrlData><ImgUrl>{address}{ContentFiles.Path}{GameConstants.ResourceDirPath}loading/{name}.webp</ImgUrl><mainProgressY>-328</mainProgressY><subProgressY>-382</subProgressY></ImageUrlData>"));
        var switches = $$"""
                <IgnoreFirstOpenBrowser>true</IgnoreFirstOpenBrowser>
                <IgnoreStartupCourseInfoWebApi>true</IgnoreStartupCourseInfoWebApi>
                <ACShopItemIdDungeonPoint>6037002</ACShopItemIdDungeonPoint>
                <ACShopItemIdBagFrame>6037004</ACShopItemIdBagFrame>
                <ACShopItemIdBagWeight>6037005</ACShopItemIdBagWeight>
                <ACShopGuideDaysInventory>7</ACShopGuideDaysInventory>
            {{shopHelp}}
                <LoadingBackImageList>{{pictures}}</LoadingBackImageList>
                <IgnoreAppsFlyer>true</IgnoreAppsFlyer>
                <IgnoreFriendCode>true</IgnoreFriendCode>
                <IgnoreUserAffiliate>true</IgnoreUserAffiliate>
                <IgnoreStoreReview>true</IgnoreStoreReview>
                <NeoAuthLoginOverloadErrorCode>4097</NeoAuthLoginOverloadErrorCode>
            """;
        return $"""
            <MorvikSetting>
              <ServerInfoList>{servers}
              </ServerInfoList>
              <UploadedImageCdnUrl>{address}{Pictures.Path}</UploadedImageCdnUrl>
              <ForWindows>
            {switches}
              </ForWindows>
              <ForEditor>
            {switches}
              </ForEditor>
            </MorvikSetting>
            """;
    }
}
