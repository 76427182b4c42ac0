/// <summary>Changes the introduction text in the profile of the player's own character.</summary>
public sealed class SetCharacterProfileRequest(int character_no, string? message) : RequestPacket
{
    public int character_no = character_no;
    public string? message = message;

    public override void Body(Codec c)
    {
        c.I32(ref character_no);
        c.Str16(ref message);
    }
}

public sealed class SetCharacterProfileRespons : ResultResponsePacket;
