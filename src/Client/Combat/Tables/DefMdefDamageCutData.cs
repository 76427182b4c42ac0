/// <summary>How much of a blow each height of defence takes away, in thousandths.</summary>
public sealed class DefMdefDamageCutData : DataAbstract<DefMdefDamageCutElement>
{
    public override bool Create(byte[]? bytes) => Create("DefMdefDamageCutTable", bytes, ReadElement);

    /// <summary>The share that is taken from blows of players.</summary>
    public float FindPlayerCutRate(int value) => (elements.OrderBy(row => row.defValue).LastOrDefault(row => row.defValue <= value)
        ?? elements.MinBy(row => row.defValue))?.playerCutRate / 1000f ?? 0;
}

public sealed class DefMdefDamageCutElement : ITableRecord
{
    public int defValue, playerCutRate, monsterCutRate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref defValue);
        c.I32(ref playerCutRate);
        c.I32(ref monsterCutRate);
    }
}
