/// <summary>
/// Shared base of the face and hair part tables; Create returns false.
/// </summary>
public abstract class CharacterPartData : DataParseImmediateDicAbstract<int, CharacterPartElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CharacterPartElement;
