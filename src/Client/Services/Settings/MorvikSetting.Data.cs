public sealed partial class MorvikSetting
{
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
