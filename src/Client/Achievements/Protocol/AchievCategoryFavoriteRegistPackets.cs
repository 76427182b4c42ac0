/// <summary>Marks a category of quests or achievements.</summary>
public sealed class AchievCategoryFavoriteRegistRequest(int achieveCategoryNo) : RequestPacket
{
    public int achieveCategoryNo = achieveCategoryNo;

    public override void Body(Codec c) => c.I32(ref achieveCategoryNo);
}

public sealed class AchievCategoryFavoriteRegistResponsePacket : ResultResponsePacket;

/// <summary>Takes the mark away again.</summary>
public sealed class AchievCategoryFavoriteRegistCacncelRequest(int achieveCategoryNo) : RequestPacket
{
    public int achieveCategoryNo = achieveCategoryNo;

    public override void Body(Codec c) => c.I32(ref achieveCategoryNo);
}

public sealed class AchievCategoryFavoriteRegistCancelResponsePacket : ResultResponsePacket;
