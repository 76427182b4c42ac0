/// <summary>A row in the ranking of a costume contest.</summary>
public struct AvatarNiceRanking
{
    public static readonly AvatarNiceRanking defaultData;

    public int entryNo, characterNo;
    public string? characterName;
    public int genderTypeNo, faceTypeNo, hairTypeNo, hairColorNo, bodyColorNo;

    /// <summary>Gear and costumes of the entry, by their places on the body. Short lists leave them out.</summary>
    public int[]? equipItemNoS, avatarItemNoS;
    public int rankingPoint, rankingRank;
}
