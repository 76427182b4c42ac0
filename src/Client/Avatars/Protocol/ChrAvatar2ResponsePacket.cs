/// <summary>Appearance of one of the account's characters.</summary>
public sealed class ChrAvatar2ResponsePacket : ChrAvatarLook
{
    public int inCharactorNumber;
    public string? inName;

    public override void Body(Codec c)
    {
        c.I32(ref inCharactorNumber);
        c.Str8(ref inName);
        Look(c);
        LaterAccessories(c);
        // E to H form one optional block of bare numbers, without the availability flags that
        // ChrAvatarResponsePacket puts before each of them.
        if (c.More())
        {
            c.I32(ref avatarAccessoryE_no);
            c.I32(ref avatarAccessoryF_no);
            c.I32(ref avatarAccessoryG_no);
            c.I32(ref avatarAccessoryH_no);
        }
    }
}
