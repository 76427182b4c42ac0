namespace GuildRoom;

public sealed class HousingStatusManager : IHousingStatusManager
{
    public GuildRoomHouseLevelUpElement status { get; private set; } = new();

    public TaskHandle UpdateHousingStatus(Action callback) => CommonApi.GuildRoomHouseLevelGet(reply =>
    {
        status = GlobalResources.instance.guildRoomHouseLevelUpData.FindInLevel(reply.level) ?? new() { level = reply.level };
        callback();
    });
}
