namespace Morvik;

public static partial class ServerAPI
{
    public static TaskHandle AchieveClearList(Action<AchieveClearListResponsePacket> dest) =>
        netManager.ExchangePacket(dest, new AchieveClearListRequest(0));
}
