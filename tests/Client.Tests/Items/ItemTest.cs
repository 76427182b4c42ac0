/// <summary>Base class for tests that fill the tables with a few items, and clear them afterwards.</summary>
public abstract class ItemTest : GameTest
{
    protected static GlobalResources Tables => GlobalResources.instance;

    protected static void SetItems(params ItemElement[] items) => Tables.itemData.Fill(items);

    protected static void SetConstants(params string[][] rows) => Tables.constData.Fill(rows);

    public override void Dispose()
    {
        foreach (var table in (DataAbstract[])
            [Tables.itemData, Tables.itemGarbageConvertData, Tables.constData, Tables.slotBuffData, Tables.buffExData, Tables.jobData, Tables.growSoulOrbData,
                Tables.crystalCaseStatusAdd, Tables.crystalCaseSoulGemStatusAddData, Tables.crystalCaseSoulGemEqLvStatusAddData, Tables.itemLevelData])
            table.Clear();
        StringTable.WordingDataDictionary.Clear();
        base.Dispose();
    }
}
