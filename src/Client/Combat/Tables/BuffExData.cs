/// <summary>Table of the effects of temporary bonuses. A bonus may have several effects.</summary>
public sealed class BuffExData : DataParseAllListAbstract<int, BuffExElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, buff => buff.id);

    public List<BuffExElement> Find(int buffId) => FindInternal(buffId);
}
