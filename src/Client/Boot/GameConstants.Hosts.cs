using System.Runtime.CompilerServices;

// Hosts of the game's services, with the port if it is not the usual one.
public static partial class GameConstants
{
    public static string morvikSettingXmlHostEn => Host();
    public static string morvikSettingXmlHostTw => Host();
    public static string resourceServerHost => Host();
    public static string gameServerHostJp => Host();
    public static string gameServerHostEn => Host();
    public static string accountServerHost => Host();

    public static string webAPIHttpHostPubJp => Host();
    public static string webAPIHttpHostPubEn => Host();
    public static string webAPIHttpHostPubKr => Host();
    public static string webAPIHttpHostPubTw => Host();
    public static string webAPIHttpHostPubTh => Host();
    public static string webAPIHttpHostPubFr => Host();
    public static string webAPIHttpHostPubDe => Host();
    public static string webAPIHttpHostPubPt => Host();
    public static string webAPIHttpHostPubRu => Host();
    public static string webAPIHttpHostPubEs => Host();
    public static string webAPIHttpHostPubCn => Host();

    static string Host([CallerMemberName] string name = "") => ServiceHosts.Find(name);
}
