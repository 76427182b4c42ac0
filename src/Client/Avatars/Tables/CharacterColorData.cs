/// <summary>Base class of the tables for skin colours and hair colours.</summary>
public abstract class CharacterColorData : DataParseImmediateDicAbstract<byte, CharacterColorElement>
{
    protected abstract string textName { get; }

    public override bool Create(byte[]? bytes) =>
        Create(textName, bytes, reader => reader.ReadByte(), ReadElement, color => color.id);

    /// <summary>
    /// The range check must come before the cast, because an unchecked cast wraps around: 256 would
    /// become 0 and return the colour with that ID. Keys outside 0 to 255 give null instead.
    /// </summary>
    public CharacterColorElement? Find(int key) => key is >= 0 and <= byte.MaxValue ? FindInternal((byte)key) : null;
}

public sealed class CharaHairColorData : CharacterColorData
{
    protected override string textName => "HairRGBs";
}

public sealed class CharaSkinColorData : CharacterColorData
{
    protected override string textName => "SkinRGBs";
}
