/// <summary>
/// Settings of a region, such as servers, web pages and switches. The operators can change them without a new version of the game. They are
/// read from an XML file.
/// </summary>
public sealed partial class MorvikSetting
{
    bool? _needForceOptionSetting;

    /// <summary>Current settings. Each download replaces the whole object.</summary>
    public static MorvikSetting Instance { get; set; } = new();

    public ServerInfo[]? ServerInfoList;
    public string? OverwriteGaeHost;
    public bool GaeSSLConnection;
    public bool IgnoreCRCCheck;

    /// <summary>
    /// Number of days after which unused downloads are deleted. If the value is not between 0 and 150, the game uses its default.
    /// </summary>
    public int CachingExpirationDelayDay = -1;

    public int CachingAbortVersion;
    public string UploadedImageCdnUrl = "";
    public bool IgnoreAcShopShowFreeIcon;
    public bool IgnoreZovPushText;
    public Data? ForIos, ForEditor, ForAndroid, ForGoogleplay, ForWindows, ForWinApp;

    /// <summary>Whether this computer is in the list of devices that always use the lowest quality.</summary>
    public bool NeedForceOptionSetting => _needForceOptionSetting ??=
        GetDataOnPlatform()?.ChangeLowQualityOptionDeviceModels?.Any(model => Device.Main.Model.StartsWith(model, StringComparison.Ordinal)) ?? false;

    /// <summary>Settings for this platform; null if the file has none. All desktop systems share the same settings.</summary>
    public Data? GetDataOnPlatform() => ForWindows ?? ForEditor;

    public string? MarketUrlOnPlatform => GetDataOnPlatform()?.MarketUrl;
    public string? ContactusUrlPlatform => GetDataOnPlatform()?.ContactusUrl;
    public string? PromotionUrlOnPlatform => GetDataOnPlatform()?.PromotionUrl;
    public LinkIconData[]? OtherLinkIconList => GetDataOnPlatform()?.OtherLinkIconList;
    public string? GachaAppealPageUrl => GetDataOnPlatform()?.GachaAppealPageUrl;
    public string? GachaRevisionTextUrl => GetDataOnPlatform()?.GachaRevisionTextUrl;
    public string? GachaImageRevisionTextUrl => GetDataOnPlatform()?.GachaImageRevisionTextUrl;
    public string? InvalidateDebugFlagVersionOnPlatform => GetDataOnPlatform()?.InvalidateDebugFlagVersion;
    public bool IgnoreDrawRangeNoticeServerOnPlatform => GetDataOnPlatform() is { IgnoreDrawRangeNoticeServer: true };
    public bool IgnoreFirstOpenBrowserOnPlatform => GetDataOnPlatform() is { IgnoreFirstOpenBrowser: true };
    public bool IgnoreStartupWebApiAllOnPlatform => GetDataOnPlatform() is { IgnoreStartupWebApiAll: true };

    /// <summary>Whether the paid shop can be opened.</summary>
    public bool HasShop => GetDataOnPlatform() is not { IgnoreACShop: true };

    public bool StopNewAcShop => GetDataOnPlatform() is { StopNewACShop: true };

    /// <summary>Applies the region's addresses to the current server group.</summary>
    public void UpdateCurrentServerInfo() => ServerInfo.OverwriteCurrentServerInfoByGroupNo(ServerInfoList);

    public sealed partial class Data
    {
        /// <summary>Whether the paid shop is switched off. All buttons that lead to it are then removed.</summary>
        public bool IgnoreACShop;

        /// <summary>
        /// IDs of shop items that are offered when the bag is full, when it is too heavy, and when adventure points are missing. The last
        /// value is the ID of the draw (gacha) for stones that raise the level limit of equipment.
        /// </summary>
        public int ACShopItemIdBagFrame, ACShopItemIdBagWeight, ACShopItemIdDungeonPoint, ACShopGachaIdEquipLvUnlimit;

        public string ACShopImgSettingFileName = "";

        /// <summary>Number of days between two hints that the shop sells more bag space; below 1 there are no hints.</summary>
        public int ACShopGuideDaysInventory;

        public bool IgnoreGachaAddStatus = true;

        public string ACShopHelpUrlPickup = "", ACShopHelpUrlBeginner = "", ACShopHelpUrlEquip = "", ACShopHelpUrlItem = "",
            ACShopHelpUrlAvatar = "", ACShopHelpUrlOther = "", ACShopHelpUrlShop = "";

        /// <summary>IDs of products that are only visible while an app store is reviewing the game.</summary>
        public int[] ACShopInReviewProductIds = [];
    }

    // Settings for other platforms. The operators' tool also writes them, but they have no effect on desktops.
    public sealed partial class Data
    {
        public string? PromotionUrl, VersionupUrl, DravonoAccountFaqUrl, MigrationDescriptionUrl, MigrationDifferOSUrl, ModelChangeDescriptionUrl,
            Infomation, ApkUrl, AppStoreUrl, LinePackageName, LineUrlScheme, GachaAppealPageUrl, GachaRevisionTextUrl, GachaImageRevisionTextUrl;

        public bool NotUseHttpsOnWebviewLogin, IgnoreDrawRangeNoticeServer, StopNewACShop, IgnorePartytrack, IgnoreSmartBeat, IgnoreTavinPush,
            IgnoreMonthlyCourse, IgnoreMigration, IgnoreLobiRec, IgnoreNoahOffer, IgnoreNoahBanner, IgnoreNoahReward, IgnoreNoah,
            ACShopIgnoreMyRoomOpenCheck, IgnorePremiumTrade, IgnoreNeoLimitDisplayNumber, IsNewVerWvWCircumstancesWindow, ForceDispLoginButton,
            ForceGetProccessMapping, IgnoreIOSAccountBackupUserDefaults, IgnorePGSAutoLoginOnTitle, UseDialogPGSAutoLoginOnTitle,
            IgnoreInternalResources, EnableRestore;

        public int ACShopItemIdWarehouse, ACShopItemIdQuest, ACShopItemIdQuest2, ACShopItemIdDefenseStamina,
            ACShopItemIdTotalPointRankingStamina, ACShopItemIdJobChange, ACShopItemIdPetBoxFrame, ACShopGachaIdWeapon, ACShopGachaIdCloth,
            ACShopGachaIdEquipUpgrade, ACShopGachaIdEquipEvolution, ACShopGachaIdEquipElement, ACShopGachaIdAuction;

        public TavinTagData[]? TavinTagList;
    }

    /// <summary>Switches and addresses for one platform.</summary>
    public sealed partial class Data
    {
        public string? MarketUrl;
        public string? ContactusUrl;
        public string? FriendInvitationUrl;

        /// <summary>Web page on which players can share a text; null if nothing can be shared outside the game.</summary>
        public string? ShareUrl;

        public LinkIconData[]? OtherLinkIconList;
        public ImageUrlData[]? GameLogoSceneBackImageList, LoadingBackImageList;

        /// <summary>Message that is shown once after the start of the game; empty if there is none.</summary>
        public string NoticeMessage = "";

        /// <summary>The developer functions are switched off in this version of the game and in all earlier ones.</summary>
        public string? InvalidateDebugFlagVersion;

        public bool IgnoreFirstOpenBrowser;
        public bool IgnoreStartupWebApiAll;
        public bool IgnoreStartupCourseInfoWebApi = true;
        public bool IgnoreAppsFlyer;

        /// <summary>Whether a request without a response fails at once instead of being repeated.</summary>
        public bool IgnoreWebApiOnTimeout;

        public bool IgnoreFriendCode, IgnoreUserAffiliate;
        public bool IgnoreStoreReview;
        public bool IgnoreNeoAuthLogin;

        /// <summary>Result code for a login that fails because the servers are overloaded.</summary>
        public int NeoAuthLoginOverloadErrorCode = 16;

        public bool ForceSelectInternationalServer;

        /// <summary>Keys of stored preferences that are deleted when the game starts.</summary>
        public string[]? PlayerPrefsDelKey;

        public int FreeMemorySpaceThreshold = 750;

        /// <summary>Prefixes of the model names of devices that always use the lowest quality.</summary>
        public string[]? ChangeLowQualityOptionDeviceModels;
    }

    public sealed class LinkIconData
    {
        public string? LinkUrl;
        public string? LinkImg;
        public int LinkImgWidth;
    }

    public sealed class ImageUrlData
    {
        public string? ImgUrl;

        /// <summary>Vertical positions of the two progress bars on a loading picture.</summary>
        public float mainProgressY = -110, subProgressY = -150;
    }

    public sealed class TavinTagData
    {
        public string? TagName;
        public string? TagValue;
    }
}
