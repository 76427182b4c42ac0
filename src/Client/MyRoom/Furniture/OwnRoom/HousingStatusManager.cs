using GuildRoom;

namespace MyRoomEdit;

public sealed class HousingStatusManager : IHousingStatusManager
{
    public GuildRoomHouseLevelUpElement status { get; } = new();

    public TaskHandle UpdateHousingStatus(Action callback) => CommonApi.GetMyRoomBaseInfo((_, info) =>
    {
        status.level = info.housing_level;
        status.exp = info.housing_exp;
        status.floor_obj_max = info.max_obj_count;
        callback();
    }, PlayerController.inst.playerNo);
}
