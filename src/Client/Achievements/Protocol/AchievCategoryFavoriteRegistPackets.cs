/// <summary>Marks a category of quests or achievements as a favourite.</summary>
public sealed class AchievCategoryFavoriteRegistRequest(int achieveCategoryNo) : RequestPacket
{
    public int achieveCategoryNo = achieveCategoryNo;

    public override void Body(Codec c) => c.I32(ref achieveCategoryNo);
}

public sealed class AchievCategoryFavoriteRegistResponsePacket : ResultResponsePacket;

/// <summary>Removes the mark of a favourite category.</summary>
public sealed class AchievCategoryFavoriteRegistCacncelRequest(int achieveCategoryNo) : RequestPacket
{
    public int achieveCategoryNo = achieveCategoryNo;

    public override void Body(Codec c) => c.I32(ref achieveCategoryNo);
}

public sealed class AchievCategoryFavoriteRegistCancelResponsePacket : ResultResponsePacket;
