/// <summary>What somebody takes part in a contest with, and who likes it.</summary>
public struct AvatarNiceEntryData
{
    public bool isEntry;
    public int rankingId, entryNo, characterNo;

    /// <summary>What the character was called; it may be gone.</summary>
    public string? characterName;
    public int genderTypeNo, faceTypeNo, hairTypeNo, hairColorNo, bodyColorNo;
    public int nicePoint;
    public int[]? equipItemNoS, avatarItemNoS;
    public int[]? votedCharacterNoS;

    public AvatarNiceEntryData()
    {
    }

    public AvatarNiceEntryData(AvatarNiceRanking row)
    {
        isEntry = true;
        entryNo = row.entryNo;
        characterNo = row.characterNo;
        nicePoint = row.rankingPoint;
        genderTypeNo = row.genderTypeNo;
        faceTypeNo = row.faceTypeNo;
        hairTypeNo = row.hairTypeNo;
        hairColorNo = row.hairColorNo;
        bodyColorNo = row.bodyColorNo;
        equipItemNoS = row.equipItemNoS;
        avatarItemNoS = row.avatarItemNoS;
        votedCharacterNoS = [];
    }

    /// <summary>What the file with the picture of an entry is called.</summary>
    public static string PictureName(int rankingId, int entryNo) => $"avatar_contest_ss_{rankingId}_{entryNo}.png";
}
