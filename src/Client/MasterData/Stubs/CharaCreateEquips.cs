/// <summary>
/// Uses plain ints as elements, but Create returns false without reading.
/// </summary>
public sealed class CharaCreateEquips : DataAbstract<int>
{
    public override bool Create(byte[]? bytes) => false;
}
