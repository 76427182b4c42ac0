// Codes with which the client identifies itself to the web API.
public static partial class GameConstants
{
    public const string WebAPIPlatformCodeAndroid = "android";
    public const string WebAPIPlatformCodeIPhone = "iphone";
    public const string WebAPIPlatformCodeWindows = "pc";

    public const string WebAPIDistributionCodeDravono = "dravono";
    public const string WebAPIDistributionCodeGoogleplay = "googleplay";
    public const string WebAPIDistributionCodeWindows = "windows";

    // The web API treats every desktop system as Windows.
    public static string WebAPIPlatformCode => WebAPIPlatformCodeWindows;
    public static string WebAPIDistributionCode => WebAPIDistributionCodeWindows;
}
