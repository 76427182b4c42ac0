public static partial class GameConstants
{
    // Grows when the form of the bundles changes, so that older clients keep finding theirs.
    const string BundleVersion = "1";

    /// <summary>The folder of the resource server with the bundles of this platform.</summary>
    public static string ResourceDirPath => $"win{BundleVersion}/";
}
