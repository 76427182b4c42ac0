/// <summary>Table of the equipment that can be used up to awaken other equipment. Each entry has a start date.</summary>
public sealed class ArousalMaterialData : DataAbstract<ArousalMaterialElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public bool Exists(int itemNo, DateTime now) => FindInternal(row => row.itemNo == itemNo && row.startPeriod <= now) is not null;
}

public sealed class ArousalMaterialElement : ITableRecord
{
    public int itemNo;
    public DateTime startPeriod;

    public void Fields(RecordCodec c)
    {
        c.I32(ref itemNo, "Items");
        if (c.buildVersion > 0 && c.Str8(nameof(startPeriod)) is { Length: > 0 } date)
            startPeriod = DataAbstract.ParseDateTime(date, DataAbstract.UnlimitStartDate);
    }
}
