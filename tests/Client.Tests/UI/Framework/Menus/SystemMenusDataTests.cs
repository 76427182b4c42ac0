public class SystemMenusDataTests
{
    static SystemMenusData Table(params SystemMenusElement[] rows)
    {
        var table = new SystemMenusData();
        table.Create(TableFile.Write([.. rows.Select(Write)]));
        return table;

        byte[] Write(SystemMenusElement row)
        {
            using var writer = new BinaryStreamWriter();
            writer.WriteInt(row.id);
            writer.WriteByte((byte)row.category);
            writer.WriteString(row.name, isLongLen: false);
            writer.WriteByte((byte)row.functionType);
            writer.WriteByte(row.npcType);
            foreach (var number in (int[])[row.number, row.dispQuestID, row.transportNPCNo, row.dispMinLv, row.dispMaxLv])
                writer.WriteInt(number);
            writer.WriteString(row.name == "elsewhere" ? "none" : "", isLongLen: false);
            writer.WriteInt(row.dispAchieveID);
            return writer.ToBytes();
        }
    }

    [Theory]
    [InlineData(9, "b")]
    [InlineData(10, "a b")]
    [InlineData(20, "a b")]
    [InlineData(21, "a")]
    public void TravelMenuShowsEntriesForPlayerLevelAndLanguage(int level, string expected)
    {
        var table = Table(new() { id = 1, name = "a", dispMinLv = 10 }, new() { id = 2, name = "b", dispMaxLv = 20 }, new() { id = 3, name = "elsewhere" });
        Assert.Equal(expected, string.Join(' ', table.FindEnableElements(level).SelectMany(group => group.elements).Select(menu => menu.name)));
    }

    [Fact]
    public void TravelMenuEntryIsReadCompletely()
    {
        var menu = Table(new SystemMenusElement
        {
            id = 7, functionType = SystemMenusElement.FunctionType.Field, number = 10002, dispQuestID = 3,
            transportNPCNo = 4, dispAchieveID = 5,
        }).Find(7)!;
        Assert.Equal((SystemMenusElement.FunctionType.Field, 10002, 3, 4, 5),
            (menu.functionType, menu.number, menu.dispQuestID, menu.transportNPCNo, menu.dispAchieveID));
    }
}
