/// <summary>Basic information about the running program, which is available before the game system exists.</summary>
public abstract partial class GameSystemBase : Component
{
    public static GameSystemBase? base_inst { get; protected set; }

    public static bool isInitFinished => base_inst.Exists();

    /// <summary>Whether developer mode is on, which shows details of errors and offers all languages.</summary>
    public static bool DevelopFlag { get; set; }

    /// <summary>Whether an app store is currently reviewing this version.</summary>
    public static bool isUnderReview { get; set; }

    public static bool isDevelopServer => ServerInfo.currentServerInfo?.isDevelopServer ?? false;

    /// <summary>Whether the program was distributed by the publisher itself, which is only the case on phones.</summary>
    public static bool IsOnesCompanyPlatform => false;
}
