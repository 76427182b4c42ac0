// What the start-up finds out about servers and device, and what others ask before there is a game system.
public abstract partial class GameSystemBase
{
    /// <summary>Set when the player brought an account over in this run.</summary>
    public static bool isDoneInherited { get; set; }

    /// <summary>Processes for groups of which the master data knows none.</summary>
    public static readonly ServerMappingInfoList OptionalServerMapping = [];

    public static readonly List<ServerInfo> OptionalServerInfo = [];

    /// <summary>The server version that this client was built for.</summary>
    public static Version? clientcompatibleServerVersion { get; set; }

    public static Version? serverVersion { get; set; }

    public static bool debugForceAndroidTVPlatform { get; set; }

    public static bool IsGoogleplayPlatform => false;

    public static bool IsDevelopAndroidPlatform => IsOnesCompanyPlatform || IsGoogleplayPlatform;

    public static bool IsAndroidTVPlatform() => debugForceAndroidTVPlatform || PluginUtil.hasLeanbackLauncherCategory();
}
