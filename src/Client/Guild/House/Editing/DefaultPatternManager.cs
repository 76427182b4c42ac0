namespace GuildRoomEdit;

public sealed class DefaultPatternManager : IDefaultPatternManager
{
    public int ceiling { get; } = Find("DefaultCeilingFurniture", 100011);
    public int wall { get; } = Find("DefaultWallFurniture", 200011);
    public int floor { get; } = Find("DefaultFloorFurniture", 300011);

    static int Find(string name, int usual) => GlobalResources.instance.constData.GetValue(name, usual);
}
