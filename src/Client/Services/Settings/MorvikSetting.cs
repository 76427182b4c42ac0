/// <summary>What the operators of a region set without a new client: servers, pages, switches. Read from an XML file.</summary>
public sealed partial class MorvikSetting
{
    bool? _needForceOptionSetting;

    /// <summary>The current one; each download replaces it whole.</summary>
    public static MorvikSetting Instance { get; set; } = new();

    public ServerInfo[]? ServerInfoList;
    public string? OverwriteGaeHost;
    public bool GaeSSLConnection;
    public bool IgnoreCRCCheck;

    /// <summary>Days after which unused downloads are dropped; outside 0 to 150 the client decides.</summary>
    public int CachingExpirationDelayDay = -1;

    public int CachingAbortVersion;
    public string UploadedImageCdnUrl = "";
    public bool IgnoreAcShopShowFreeIcon;
    public bool IgnoreZovPushText;
    public Data? ForIos, ForEditor, ForAndroid, ForGoogleplay, ForWindows, ForWinApp;

    /// <summary>Whether this machine is one of those that cannot show the usual quality.</summary>
    public bool NeedForceOptionSetting => _needForceOptionSetting ??=
        GetDataOnPlatform()?.ChangeLowQualityOptionDeviceModels?.Any(model => Device.Main.Model.StartsWith(model, StringComparison.Ordinal)) ?? false;

    /// <summary>The block for this platform, if the file has one. All desktops share it.</summary>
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

    /// <summary>Whether any way leads into the paid shop.</summary>
    public bool HasShop => GetDataOnPlatform() is not { IgnoreACShop: true };

    public bool StopNewAcShop => GetDataOnPlatform() is { StopNewACShop: true };

    /// <summary>Corrects the addresses of the current server group.</summary>
    public void UpdateCurrentServerInfo() => ServerInfo.OverwriteCurrentServerInfoByGroupNo(ServerInfoList);

    public sealed partial class Data
    {
        /// <summary>Switches off every way into the paid shop.</summary>
        public bool IgnoreACShop;

        /// <summary>What opens where a bag is full, dungeon points are short or an equip set wants more room.</summary>
        public int ACShopItemIdBagFrame, ACShopItemIdBagWeight, ACShopItemIdDungeonPoint, ACShopGachaIdEquipLvUnlimit;

        public string ACShopImgSettingFileName = "";

        /// <summary>Whole days between two hints that the shop sells room for a full bag; below 1 there is none.</summary>
        public int ACShopGuideDaysInventory;

        public bool IgnoreGachaAddStatus = true;

        public string ACShopHelpUrlPickup = "", ACShopHelpUrlBeginner = "", ACShopHelpUrlEquip = "", ACShopHelpUrlItem = "",
            ACShopHelpUrlAvatar = "", ACShopHelpUrlOther = "", ACShopHelpUrlShop = "";

        /// <summary>What the shop shows only while a store tests the client.</summary>
        public int[] ACShopInReviewProductIds = [];
    }

    // The operators' tool writes these too, for clients on other platforms. Nothing on a desktop depends on them.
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

    /// <summary>The switches and addresses for one platform.</summary>
    public sealed partial class Data
    {
        public string? MarketUrl;
        public string? ContactusUrl;
        public string? FriendInvitationUrl;

        /// <summary>The page that posts a text for the player; without one nothing is shared outside of the game.</summary>
        public string? ShareUrl;

        public LinkIconData[]? OtherLinkIconList;
        public ImageUrlData[]? GameLogoSceneBackImageList, LoadingBackImageList;

        /// <summary>Shown once at start-up when there is any.</summary>
        public string NoticeMessage = "";

        /// <summary>Clients up to this version show no development functions.</summary>
        public string? InvalidateDebugFlagVersion;

        public bool IgnoreFirstOpenBrowser;
        public bool IgnoreStartupWebApiAll;
        public bool IgnoreStartupCourseInfoWebApi = true;
        public bool IgnoreAppsFlyer;

        /// <summary>Reports a request without answer at once instead of sending it again.</summary>
        public bool IgnoreWebApiOnTimeout;

        public bool IgnoreFriendCode, IgnoreUserAffiliate;
        public bool IgnoreStoreReview;
        public bool IgnoreNeoAuthLogin;

        /// <summary>The result that authentication reports while the servers take nobody in.</summary>
        public int NeoAuthLoginOverloadErrorCode = 16;

        public bool ForceSelectInternationalServer;

        /// <summary>Stored preferences that start-up deletes.</summary>
        public string[]? PlayerPrefsDelKey;

        public int FreeMemorySpaceThreshold = 750;

        /// <summary>Beginnings of the names of devices that show the lowest quality only.</summary>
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

        /// <summary>Where the progress bars lie over this picture.</summary>
        public float mainProgressY = -110, subProgressY = -150;
    }

    public sealed class TavinTagData
    {
        public string? TagName;
        public string? TagValue;
    }
}
