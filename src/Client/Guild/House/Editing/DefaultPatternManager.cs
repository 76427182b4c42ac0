namespace GuildRoomEdit;

public sealed class DefaultPatternManager : IDefaultPatternManager
{
    public int ceiling { get; } = Constants.defaultCeilingFurniture;
    public int wall { get; } = Constants.defaultWallFurniture;
    public int floor { get; } = Constants.defaultFloorFurniture;

    static ConstData Constants => GlobalResources.instance.constData;
}
