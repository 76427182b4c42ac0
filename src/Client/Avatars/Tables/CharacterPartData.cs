/// <summary>Base class of the tables for faces and hair styles.</summary>
public abstract class CharacterPartData : DataParseImmediateDicAbstract<int, CharacterPartElement>
{
    public CharacterPartElement? Find(int key) => FindInternal(key);
    public List<CharacterPartElement> FindAll(int sexNo) => FindAllInternal(part => part.sex == sexNo);
}

public sealed class CharaFacePartData : CharacterPartData
{
    public override bool Create(byte[]? bytes) =>
        Create("Facetypes", bytes, reader => reader.ReadByte(), ReadElement, part => part.id);

    /// <summary>
    /// The ID must be set before Fields runs, because Fields passes it along when it reads the
    /// name. Its width of one byte matches ReadByte in Create.
    /// </summary>
    protected override CharacterPartElement ReadElement(RecordCodec codec)
    {
        var part = new CharacterPartElement();
        codec.U8(ref part.id);
        part.Fields(codec);
        return part;
    }
}

public sealed class CharaHairPartData : CharacterPartData
{
    public override bool Create(byte[]? bytes) =>
        Create("Hairtypes", bytes, reader => reader.ReadShort(), ReadElement, part => part.id);

    /// <summary>
    /// Differs from the method for faces only in the width of the ID, which matches ReadShort in
    /// Create. Reading it as U8 would shift all later fields by one byte.
    /// </summary>
    protected override CharacterPartElement ReadElement(RecordCodec codec)
    {
        var part = new CharacterPartElement();
        codec.I16(ref part.id);
        part.Fields(codec);
        return part;
    }
}
