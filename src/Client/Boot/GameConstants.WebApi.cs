// How the client introduces itself to the web API.
public static partial class GameConstants
{
    public const string WebAPIPlatformCodeAndroid = "android";
    public const string WebAPIPlatformCodeIPhone = "iphone";
    public const string WebAPIPlatformCodeWindows = "pc";

    public const string WebAPIDistributionCodeDravono = "dravono";
    public const string WebAPIDistributionCodeGoogleplay = "googleplay";
    public const string WebAPIDistributionCodeWindows = "windows";

    // Every desktop counts as Windows there.
    public static string WebAPIPlatformCode => WebAPIPlatformCodeWindows;
    public static string WebAPIDistributionCode => WebAPIDistributionCodeWindows;
}
