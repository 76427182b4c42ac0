/// <summary>Table of the items that random boxes can contain, with the probability of each.</summary>
public sealed class RandomBoxData : DataParseRecordListAbstract<int, RandomBoxElement>
{
    /// <summary>
    /// The first function reads a key from the data and the last takes it from a record, so both
    /// must yield the box's ID. Several records may share it, hence Find returns a list.
    /// </summary>
    public override bool Create(byte[]? bytes) => Create("RandomBoxs", bytes, reader => reader.ReadInt(), ReadElement, entry => entry.id);

    public List<RandomBoxElement> Find(int boxId) => FindInternal(boxId);
}

public sealed class RandomBoxElement : ITableRecord
{
    /// <summary>
    /// Stored as one byte, from Non as 0 to SR as 4, so reordering the names would change the
    /// meaning of existing data.
    /// </summary>
    public enum RarityType : byte { Non, C, UC, R, SR }

    public int id;
    public RarityType rarity;
    public float rate;
    public int itemNo;
    public bool isNew;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "Items");
        c.U8(ref rarity);
        c.F32(ref rate);
        c.I32(ref itemNo, "Items");
        c.Bool(ref isNew);
    }
}
