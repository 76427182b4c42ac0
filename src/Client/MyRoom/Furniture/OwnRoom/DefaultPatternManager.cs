using GuildRoomEdit;

namespace MyRoomEdit;

public sealed class DefaultPatternManager : IDefaultPatternManager
{
    public int ceiling { get; } = Find("MyRoomDefaultCeilingFurniture", 100011);
    public int wall { get; } = Find("MyRoomDefaultWallFurniture", 200011);
    public int floor { get; } = Find("MyRoomDefaultFloorFurniture", 300011);

    static int Find(string name, int usual) => GlobalResources.instance.constData.GetValue(name, usual);
}
