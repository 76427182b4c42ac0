/// <summary>A place in the ranking of a contest.</summary>
public struct AvatarNiceRanking
{
    public static readonly AvatarNiceRanking defaultData;

    public int entryNo, characterNo;
    public string? characterName;
    public int genderTypeNo, faceTypeNo, hairTypeNo, hairColorNo, bodyColorNo;

    /// <summary>What was worn, by the places of equipment and of costumes. Short lists leave it out.</summary>
    public int[]? equipItemNoS, avatarItemNoS;
    public int rankingPoint, rankingRank;
}
