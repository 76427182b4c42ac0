/// <summary>
/// Abstract base with byte elements; Create returns false unless overridden.
/// </summary>
public abstract class CharacterCreateSelectionData : DataAbstract<byte>
{
    public override bool Create(byte[]? bytes) => false;
}
