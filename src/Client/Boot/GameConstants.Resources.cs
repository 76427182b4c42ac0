public static partial class GameConstants
{
    // Version of the bundle format, which must be increased when the format changes. Older clients keep using the folder of their own
    // version.
    const string BundleVersion = "1";

    public const string RESOURCE_PATH_SLASH = "/";
    public const string RESOURCE_PATH_EFFECT = "effect/";
    public const string RESOURCE_PATH_MOB = "monster/";
    public const string RESOURCE_PATH_PET = "pet/";
    public const string RESOURCE_PATH_ROOM = "room/";
    public const string LOW_QUALITY_SUFFIX = "_low";

    /// <summary>Folder on the resource server with the bundles for this platform.</summary>
    public static string ResourceDirPath => GetResourceDirPath(Morvik.Core.Environment.currentPlatformCode);

    public static string GetResourceDirPath(PlatformCode platform) => platform switch
    {
        PlatformCode.iOS => $"ios{BundleVersion}/",
        PlatformCode.Android => $"android{BundleVersion}/",
        _ => $"win{BundleVersion}/",
    };

    public static Texture? defaultProfileIcon => field.Exists() ? field : field = BuiltInPicture("images/default_profile_icon");

    public static Texture? defaultGuildIcon => field.Exists() ? field : field = BuiltInPicture("images/default_guild_icon");

    internal static Texture? BuiltInPicture(string path) => ProgramFiles.Read(path) is { } file ? Picture.Read(file, path) : null;
}
