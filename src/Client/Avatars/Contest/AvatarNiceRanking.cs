/// <summary>A row in the ranking of a costume contest.</summary>
public struct AvatarNiceRanking
{
    public static readonly AvatarNiceRanking defaultData;

    public int entryNo, characterNo;
    public string? characterName;
    public int genderTypeNo, faceTypeNo, hairTypeNo, hairColorNo, bodyColorNo;

    /// <summary>
    /// Item IDs of the entry's gear and costumes, indexed by equipment slot. Short versions of the ranking leave them out.
    /// </summary>
    public int[]? equipItemNoS, avatarItemNoS;
    public int rankingPoint, rankingRank;
}
