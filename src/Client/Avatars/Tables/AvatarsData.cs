/// <summary>Table of predefined character appearances.</summary>
public sealed class AvatarsData : DataParseRecordDicAbstract<int, AvatarsElement>
{
    /// <summary>
    /// The key is read as an int, the width that AvatarsElement.Fields uses for the ID; change both
    /// together.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, look => look.id);

    public AvatarsElement? Find(int id) => FindInternal(id);
}
