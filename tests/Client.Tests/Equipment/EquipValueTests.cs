using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

[Collection("engine")]
public sealed class EquipValueTests : IDisposable
{
    public void Dispose() => GlobalResources.instance.itemData.Clear();

    [Fact]
    public void LifeAndBreathGrowWithTheLevelOfAPiece()
    {
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = 1, itemKind = ItemElement.NewItemKind.ARMOR, adjustHP = 20, upgHpUpVal = 3, adjustSP = 30, upgSpUpVal = 0.5f });
        var offered = new Bag { itemNo = 1 };
        var worn = new Bag { itemNo = 1, upgrade_count = 5, limitOverData = new() { limitOverLevel = 2 } };
        Assert.Equal([new(ParamName_HP_Short, 20, 38), new(ParamName_SP_Short, 30, 33)], EquipValue.Compare(offered, worn));
    }
}
