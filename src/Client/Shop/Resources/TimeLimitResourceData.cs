/// <summary>Table of resources that accounts have only for a limited time, such as the right to make a prize draw.</summary>
public sealed class TimeLimitResourceData : DataParseAllDicAbstract<int, TimeLimitResourceElement>
{
    public override bool Create(byte[]? bytes) => Create("TimeLimitResource", bytes, reader => reader.ReadInt(), ReadElement, resource => resource.id);

    public TimeLimitResourceElement? Find(int id) => FindInternal(id);
}

public sealed class TimeLimitResourceElement : ITableRecord
{
    public enum ResourceType { None, GameGacha }

    public int id;
    public ResourceType type;
    public string name = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref type);
        c.Str8(ref name, id, column: 1);
    }
}
