public sealed class GuidelineUtilsTests : GuideLineTest
{
    const int Town = 1, Meadow = 2, Peak = 3, Nowhere = 9;

    public GuidelineUtilsTests() => Tables.fieldPortalData.Fill(
        Portal(11, Town, 10, Meadow, arrival: 0),
        Portal(12, Meadow, 20, Peak, arrival: 0),
        Portal(13, Meadow, 5, Peak, arrival: 100),
        Portal(14, Meadow, 0, Town, arrival: 0));

    [Theory]
    [InlineData(Town, 7f, 0f, "0")]
    [InlineData(Meadow, null, 10f, "11 0")]
    [InlineData(Peak, null, 15f, "11 13 0")]
    [InlineData(Peak, 0f, 30f, "11 12 0")]
    [InlineData(Nowhere, null, -1f, "")]
    public void GuideRouteUsesPortalsBetweenMaps(int field, float? end, float length, string portals)
    {
        var way = new Stack<GuidelineUtils.TargetFieldPosition>();
        Assert.Equal(length, GuidelineUtils.FindPath(Town, Vector3.Zero, field, end is { } x ? new(x, 0, 0) : null, way));
        Assert.Equal(portals, string.Join(' ', way.Select(place => place.TargetPortalId)));
    }

    [Theory]
    [InlineData(Peak, 3)]
    [InlineData(Nowhere, null)]
    public void OnlyReachableMerchantIsConsideredNearest(int field, int? found)
    {
        Tables.npcData.Fill(new NPCElement { npcNo = 3, fieldNo = field, npcType = NPCType.Shop });
        Tables.npcData.Find(3)!.shopNos.Add(7);
        SceneManager.inst.currentField = new() { field_no = Town };
        Assert.Equal(found, GuidelineUtils.GetNearestNPCByShopNo(7, NPCType.Shop, currentFieldOnly: false)?.npcNo);
    }

    static FieldPortalElement Portal(int id, int field, float at, int to, float arrival) =>
        new() { portal_id = id, field_no = field, position = new(at, 0, 0), to_field_no = to, to_position = new(arrival, 0, 0) };
}
