public partial class CommonUtil
{
    /// <summary>Position of the entrance nearest to a point; the centre of the map if it has no entrances.</summary>
    public static Vector3 GetNearFieldEntrancePosition(int fldId, Vector3 pos)
    {
        var resources = GlobalResources.instance;
        return resources.fieldEntranceData.FindMapNoList(fldId).MinBy(entrance => Vector3.DistanceSquared(entrance.position, pos))?.position
            ?? resources.fieldSpecialData.Find(resources.fieldData.Find(fldId)?.hightMap)?.pos
            ?? Vector3.Zero;
    }
}
