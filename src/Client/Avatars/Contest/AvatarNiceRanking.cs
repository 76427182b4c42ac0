/// <summary>A row in the ranking of a costume contest.</summary>
public struct AvatarNiceRanking
{
    public static readonly AvatarNiceRanking defaultData;

    public int entryNo, characterNo;
    public string? characterName;
    public int genderTypeNo, faceTypeNo, hairTypeNo, hairColorNo, bodyColorNo;

    /// <summary>
    /// Item IDs of the entry's gear and costumes, indexed by equipment slot. Missing in the short version of the ranking.
    /// </summary>
    public int[]? equipItemNoS, avatarItemNoS;
    public int rankingPoint, rankingRank;
}
