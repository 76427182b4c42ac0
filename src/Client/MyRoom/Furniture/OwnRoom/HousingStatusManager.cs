using GuildRoom;

namespace MyRoomEdit;

public sealed class HousingStatusManager : IHousingStatusManager
{
    public GuildRoomHouseLevelUpElement status { get; } = new();

    public TaskHandle UpdateHousingStatus(Action callback) => CommonApi.GetMyRoomBaseInfo((_, info) =>
    {
        (status.level, status.exp, status.floor_obj_max) = (info.housing_level, info.housing_exp, info.max_obj_count);
        callback();
    }, PlayerController.inst.playerNo);
}
