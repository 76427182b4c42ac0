/// <summary>What the whole program knows about itself, whether or not the game system is there yet.</summary>
public abstract partial class GameSystemBase : Component
{
    public static GameSystemBase? base_inst { get; protected set; }

    public static bool isInitFinished => base_inst.Exists();

    /// <summary>Shows the details of errors and offers every language.</summary>
    public static bool DevelopFlag { get; set; }

    /// <summary>Set while a store tests this very version.</summary>
    public static bool isUnderReview { get; set; }

    public static bool isDevelopServer => ServerInfo.currentServerInfo?.isDevelopServer ?? false;

    /// <summary>Only phones get the maker's own distribution.</summary>
    public static bool IsOnesCompanyPlatform => false;
}
