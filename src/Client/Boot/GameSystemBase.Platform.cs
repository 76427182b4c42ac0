// Information about servers and device that is determined at start-up and needed before the game system exists.
public abstract partial class GameSystemBase
{
    /// <summary>Whether the player has transferred an account to this device since the game was started.</summary>
    public static bool isDoneInherited { get; set; }

    /// <summary>Built-in list of server processes, for server groups that have none in the tables.</summary>
    public static readonly ServerMappingInfoList OptionalServerMapping = [];

    public static readonly List<ServerInfo> OptionalServerInfo = [];

    /// <summary>Server version for which this client was built.</summary>
    public static Version? clientcompatibleServerVersion { get; set; }

    public static Version? serverVersion { get; set; }

    public static bool debugForceAndroidTVPlatform { get; set; }

    public static bool IsGoogleplayPlatform => false;

    public static bool IsDevelopAndroidPlatform => IsOnesCompanyPlatform || IsGoogleplayPlatform;

    public static bool IsAndroidTVPlatform() => debugForceAndroidTVPlatform || PluginUtil.hasLeanbackLauncherCategory();
}
