public static partial class GameConstants
{
    // Names the layout of the bundles; the content tool writes them into the folder of the same name.
    const string BundleVersion = "1";

    /// <summary>The folder of the resource server with the bundles of this platform.</summary>
    public static string ResourceDirPath => $"win{BundleVersion}/";
}
