public sealed class BagPushesTests : FieldTest
{
    [Fact]
    public void RepeatedLootIsReportedInOneLine()
    {
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = 1, jpName = "Bubble", rare = 3 }, new ItemElement { itemNo = 2, jpName = "Spool", rare = 3 });
        StringTable.SetStringTable(StringTable.TableData.ItemGainUI1, "You got {0}");
        foreach (var item in (int[])[1, 2, 1, 1])
            Push(new MobdropResponsePacket { item_no = item });
        Step(20);
        Assert.Equal(["You got Bubble x 3", "You got Spool"], InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children
            .Where(line => line.Active).Select(line => line.GetBelow<Text>()!.Value));
    }
}
