using GuildRoomEdit;

namespace MyRoomEdit;

public sealed class DefaultPatternManager : IDefaultPatternManager
{
    public int ceiling { get; } = Constants.myRoomDefaultCeilingFurniture;
    public int wall { get; } = Constants.myRoomDefaultWallFurniture;
    public int floor { get; } = Constants.myRoomDefaultFloorFurniture;

    static ConstData Constants => GlobalResources.instance.constData;
}
