/// <summary>Table of the damage reduction for each amount of defence, in thousandths.</summary>
public sealed class DefMdefDamageCutData : DataAbstract<DefMdefDamageCutElement>
{
    public override bool Create(byte[]? bytes) => Create("DefMdefDamageCutTable", bytes, ReadElement);

    /// <summary>Fraction by which the given defence reduces damage from other players.</summary>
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
