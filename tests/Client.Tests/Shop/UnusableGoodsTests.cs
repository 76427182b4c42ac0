public sealed class UnusableGoodsTests : FieldTest
{
    const int Knotmage = 14, Loommage = 24;

    [Theory]
    [InlineData(15, Knotmage, false)]
    [InlineData(16, Knotmage, true)]
    [InlineData(15, Loommage, true)]
    public void ShopAndBagMarkUnusableEquipmentInRed(int neededLevel, int job, bool isRed)
    {
        own.playerStatus.charaNo = 1;
        own.playerStatus.level = 15;
        own.playerStatus.featureNo = Knotmage;
        var staff = new ItemElement { jpName = "Warp beam", itemKind = ItemElement.NewItemKind.WEAPON, equipLv = (short)neededLevel, equipJobIds = [job] };
        Assert.Equal(isRed, new ItemBuyData(0).CellOf(new(staff, 60)).name.Contains("red"));
        Assert.Equal(isRed, new ItemCellDispData(new() { dummyItemElement = staff }, null, 0, isCloneItem: false).name.Contains("red"));
    }
}
