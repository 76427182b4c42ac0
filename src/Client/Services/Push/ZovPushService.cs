using System.Collections;

namespace Morvik.Context;

/// <summary>Tells the push service what the player did, so that it knows whom to write to. No desktop receives its messages.</summary>
public static class ZovPushService
{
    /// <summary>The address of this device at the push service; empty where there is none.</summary>
    public static string pushDeviceToken => "";

    public static IEnumerator Login(int serverID, LanguageType languageType, string dravonoID)
    {
        yield break;
    }

    public static void FirstLaunch() => CustomEvent(1);
    public static void LastLogin() => CustomEvent(2);
    public static void Purchase() => CustomEvent(3);
    public static void TutorialFinish() => CustomEvent(6);

    public static void CustomEvent(int eventID)
    {
    }
}
