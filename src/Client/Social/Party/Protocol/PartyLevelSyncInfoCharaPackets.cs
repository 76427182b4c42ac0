/// <summary>
/// Asks for the level sync status of one character, given by its number.
/// </summary>
public sealed class PartyGetLevelSyncInfoCharaRequest(int target_character_no) : RequestPacket
{
    public int target_character_no = target_character_no;

    public override void Body(Codec c) => c.I32(ref target_character_no);
}

public sealed class PartyLevelSyncInfoCharaResponse : ResponsePacket
{
    public ServerApiResult result;
    public bool isStatusCorrect;

    public override void Body(Codec c)
    {
        // Both fields are handled whatever the result, so a failure reply carries the flag too.
        c.I32(ref result);
        c.Bool(ref isStatusCorrect);
    }
}
