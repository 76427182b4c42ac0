using System.Collections;

namespace Morvik.Context;

/// <summary>
/// Reports the player's actions to the push service, which uses them to choose who receives a message. Desktops receive no push messages.
/// </summary>
public static class ZovPushService
{
    /// <summary>Token that identifies this device at the push service; empty if there is none.</summary>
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
