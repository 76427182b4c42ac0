// Factors for the effects of items in the rune case, and of the beads (soul gems) in their slots.

/// <summary>Factor for an item's own status bonuses, by the item's rank.</summary>
public sealed class CrystalCaseStatusAddData : DataParseAllDicAbstract<int, CrystalCaseStatusAddElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, rate => rate.lv);

    public CrystalCaseStatusAddElement? Find(int lv) => FindInternal(lv);
}

public sealed class CrystalCaseStatusAddElement : ITableRecord
{
    public int lv;
    public float addRate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref lv);
        c.F32(ref addRate);
    }
}

/// <summary>Factor for the effects of beads (soul gems), by the upgrade level of the item that contains them.</summary>
public sealed class CrystalCaseSoulGemBuildLvStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemBuildLvStatusAddElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, rate => rate.buildLv);

    public CrystalCaseSoulGemBuildLvStatusAddElement? Find(int buildLv) => FindInternal(buildLv);
}

public sealed class CrystalCaseSoulGemBuildLvStatusAddElement : ITableRecord
{
    public int buildLv;
    public float addRate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref buildLv);
        c.F32(ref addRate);
    }
}

/// <summary>Factor for the effects of beads (soul gems), by the required level of the item that contains them.</summary>
public sealed class CrystalCaseSoulGemEqLvStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemEqLvStatusAddElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, rate => rate.equipLevel);

    public CrystalCaseSoulGemEqLvStatusAddElement? Find(int equipLevel) => FindInternal(equipLevel);
}

public sealed class CrystalCaseSoulGemEqLvStatusAddElement : ITableRecord
{
    public int statusAddId, equipLevel;
    public float addRate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref statusAddId);
        c.I32(ref equipLevel);
        c.F32(ref addRate);
    }
}

/// <summary>Factor for the effects of beads (soul gems), by the rank of the item that contains them.</summary>
public sealed class CrystalCaseSoulGemStatusAddData : DataParseAllDicAbstract<int, CrystalCaseSoulGemStatusAddElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, rate => rate.itemLevel);

    public CrystalCaseSoulGemStatusAddElement? Find(int itemLevel) => FindInternal(itemLevel);
}

public sealed class CrystalCaseSoulGemStatusAddElement : ITableRecord
{
    public int statusAddId, itemLevel;
    public float addRate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref statusAddId);
        c.I32(ref itemLevel);
        c.F32(ref addRate);
    }
}
