/// <summary>Table of the destinations of wind ferries.</summary>
public sealed class MainTowerTransportData : DataParseAllDicAbstract<int, MainTowerTransportElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, transport => transport.transportId);

    public MainTowerTransportElement? Find(int transportId) => FindInternal(transportId);
    public MainTowerTransportElement? Find(Predicate<MainTowerTransportElement> match) => FindInternal(match);
    public List<MainTowerTransportElement> FindAllByShopNo(int shop_no) => FindAllByShopNo([shop_no]);
    /// <summary>
    /// Compares the ferry of each row with the given IDs. As 0 marks destinations without a ferry,
    /// passing 0 finds those, and an empty array finds nothing.
    /// </summary>
    public List<MainTowerTransportElement> FindAllByShopNo(int[] shop_nos) => FindAllInternal(transport => shop_nos.Contains(transport.shop_no));
    /// <summary>
    /// Ignores which ferry offers the destination. If several rows lead to the same map, use
    /// FindByMapIdWithShopNo to choose the one of a given ferry.
    /// </summary>
    public MainTowerTransportElement? FindByMapId(int mapId) => FindInternal(transport => transport.mapId == mapId);

    public MainTowerTransportElement? FindByMapIdWithShopNo(int shopNo, int mapId) =>
        FindInternal(transport => transport.shop_no == shopNo && transport.mapId == mapId);
}
