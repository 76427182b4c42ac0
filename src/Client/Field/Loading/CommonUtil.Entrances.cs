public partial class CommonUtil
{
    /// <summary>The entrance of a field that is nearest to a place; the middle of a field without any.</summary>
    public static Vector3 GetNearFieldEntrancePosition(int fldId, Vector3 pos)
    {
        var resources = GlobalResources.instance;
        return resources.fieldEntranceData.FindMapNoList(fldId).MinBy(entrance => Vector3.DistanceSquared(entrance.position, pos))?.position
            ?? resources.fieldSpecialData.Find(resources.fieldData.Find(fldId)?.hightMap)?.pos
            ?? Vector3.Zero;
    }
}
