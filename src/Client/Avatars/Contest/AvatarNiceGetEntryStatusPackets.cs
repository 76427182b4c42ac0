/// <summary>
/// Requests an entry in a costume contest. The ID 0 stands for the player's character, for the current contest, or for any entry.
/// </summary>
public sealed class AvatarNiceGetEntryStatusRequest(int characterNo, int rankingId, int entryNo) : RequestPacket
{
    public int characterNo = characterNo, rankingId = rankingId, entryNo = entryNo;

    public override void Body(Codec c)
    {
        c.I32(ref characterNo);
        c.I32(ref rankingId);
        c.I32(ref entryNo);
    }
}

public sealed class AvatarNiceGetEntryStatusResponse : ResponsePacket
{
    public AvatarNiceEntryData data;

    public override void Body(Codec c)
    {
        c.Bool(ref data.isEntry);
        c.I32(ref data.rankingId);
        c.I32(ref data.entryNo);
        c.I32(ref data.characterNo);
        c.I32(ref data.genderTypeNo);
        c.I32(ref data.faceTypeNo);
        c.I32(ref data.hairTypeNo);
        c.I32(ref data.hairColorNo);
        c.I32(ref data.bodyColorNo);
        c.I32(ref data.nicePoint);
        ContestLook.First(c, ref data.equipItemNoS, ref data.avatarItemNoS);
        if (!c.More())
            return;
        c.List32(ref data.votedCharacterNoS, (c, ref no) => c.I32(ref no));
        if (!c.More())
            return;
        ContestLook.Rings(c, data.equipItemNoS!);
        ContestLook.LaterAvatar(c, data.avatarItemNoS!);
        ContestLook.Later(c, data.equipItemNoS!);
        if (c.More())
            c.Str8(ref data.characterName);
    }
}
