/// <summary>
/// Shared base of the hair and skin colour tables; Create returns false.
/// </summary>
public abstract class CharacterColorData : DataParseImmediateDicAbstract<int, CharacterColorElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class CharacterColorElement;
