/// <summary>
/// Asks the server to create a character with the given name, looks, job and clothes. The looks are
/// cut down to one byte each, so they must be between 0 and 255.
/// </summary>
public sealed class ChrAddRequestPacket(
    string in_Name, int in_Gender, int in_HairStyle, int in_HairColor, int in_SkinColor, int in_JobNo, int faceNo, int setNo) : RequestPacket
{
    public string? outName = in_Name;
    public byte outGender = (byte)in_Gender, outHairStyle = (byte)in_HairStyle, outHairColor = (byte)in_HairColor, outSkinColor = (byte)in_SkinColor;
    public int outJobNo = in_JobNo;
    public byte faceNo = (byte)faceNo;

    /// <summary>ID of the set of clothes that the new character wears.</summary>
    public int setNo = setNo;

    public override void Body(Codec c)
    {
        c.Str8(ref outName);
        c.U8(ref outGender);
        c.U8(ref outHairStyle);
        c.U8(ref outHairColor);
        c.U8(ref outSkinColor);
        // Too small for job numbers above 255, so the full number follows at the end.
        c.U8(ref outJobNo);
        c.U8(ref faceNo);
        c.I32(ref setNo);
        c.I32(ref outJobNo);
    }
}
