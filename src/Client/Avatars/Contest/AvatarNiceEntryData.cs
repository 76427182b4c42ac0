/// <summary>An entry in a costume contest: the character's appearance, and the number of likes.</summary>
public struct AvatarNiceEntryData
{
    public bool isEntry;
    public int rankingId, entryNo, characterNo;

    /// <summary>Name of the character when it entered the contest. It is stored because the character may have been deleted.</summary>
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

    /// <summary>File name of the picture that shows a contest entry.</summary>
    public static string PictureName(int rankingId, int entryNo) => $"avatar_contest_ss_{rankingId}_{entryNo}.png";
}
