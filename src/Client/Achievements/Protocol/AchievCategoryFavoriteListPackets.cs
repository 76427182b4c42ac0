public sealed class AchievCategoryFavoriteListRequest : EmptyRequestPacket;

public sealed class AchievCategoryFavoriteListResponsePacket : ResponsePacket
{
    public AchieveCategoryFavoriteInfo[]? achieve_category_favorite_infoS = [];

    public struct AchieveCategoryFavoriteInfo
    {
        public int achieveCategoryNo;
    }

    public override void Body(Codec c) =>
        c.List32(ref achieve_category_favorite_infoS, (c, ref info) => c.I32(ref info.achieveCategoryNo));
}
