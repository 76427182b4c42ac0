public partial class CommonApi
{
    /// <summary>
    /// Metres beyond the player's view distance within which characters are still received, so that they do not vanish while they are
    /// visible.
    /// </summary>
    internal const float ReceiveMargin = 20;

    /// <summary>Gets the channels (parallel copies) of a map.</summary>
    public static TaskHandle GetMobfieldInfoStart(Action<MobfieldInfo[]> dst, int field_no) =>
        NetManager.inst.ExchangePacket<MobfieldInfoRespons>(reply => dst([.. reply.infoS!.OrderBy(info => info.channel)]),
            new MobfieldInfoRequest(field_no));

    /// <summary>Gets the players around the player's own character, including those too far away to be visible.</summary>
    public static TaskHandle GetMapRadarStart(Action<MapRadarResponsePacket.MapRadarElement[]> dst, float radiusMax, float radiusMin) =>
        NetManager.inst.ExchangePacket<MapRadarResponsePacket>(reply => dst(reply.dataS), new MapRadarRequest(radiusMax, radiusMin));

    /// <summary>Revives the player's dead character, at its home point or where it died.</summary>
    public static TaskHandle DoDeadReturnStart(Action<ServerApiResult> dst, bool force_entrance) =>
        NetManager.inst.ExchangePacket<MobfieldDeadReturnResponse>(reply => dst(reply.result), new MobfieldDeadReturnRequest(force_entrance));

    /// <summary>Gets the map and the entrance of the character's home point, to which it returns after death.</summary>
    public static TaskHandle GetHomeInfoStart(Action<int, int> dst) =>
        GameCommandApi.CallCommand(args => dst(args.Int(0), args.Int(1)), "GetHomeInfo");

    public static TaskHandle ChangeHomeStart(Action<ServerApiResult> dst, int map_no, int entrance_no) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "ChangeHome", map_no, entrance_no);

    /// <summary>Tells the server how far the player can see. Characters are removed only if they are farther away.</summary>
    public static void SetObjRecieveRadius(float distance)
    {
        if (SceneManager.inst.isInstanceField && !OPCManager.inst.IsPvpField)
            distance = GlobalResources.instance.constData.maxInstanceDistance;
        var radius = distance + ReceiveMargin;
        if (PlayerController.inst is { } own)
            own.xxxx_recieve_radius = radius;
        GameCommandApi.RequestCommand("SetObjRecieveRadius", radius);
    }

    public static void MapChange(int map_no, int entrance_no = 0)
    {
        if (GlobalResources.instance.fieldEntranceData.Find(map_no, entrance_no) is { } entrance)
            MapChange(map_no, entrance.position, entrance.angle);
        else
            MapChange(map_no, null, 0);
    }

    public static void MapChange(int map_no, Vector3? position, float angle)
    {
        if (position is { } at)
        {
            PlayerController.inst?.LookAfterWarp(at, angle);
            GameCommandApi.RequestCommand("mapchange", map_no, at.X, at.Y, at.Z, angle);
        }
        else
            GameCommandApi.RequestCommand("mapchange", map_no);
    }

    /// <summary>
    /// Travels with the wind ferry. ServerAPI.Transport does the same, but calls back before the change of maps, which may arrive together
    /// with the response.
    /// </summary>
    public static TaskHandle MainTowerTransportStart(Action<ServerApiResult> dst, int transport_id) =>
        NetManager.inst.ExchangePacket<MainTowerTransportResponsePacket>(reply => dst(reply.result), new MainTowerTransportRequest(transport_id));

    /// <summary>Travels with the wind ferry. There is no callback if the owner is destroyed in the meantime.</summary>
    public static TaskHandle MainTowerTransportStart(Action<ServerApiResult> dst, int transport_id, Component owner, long item_uid = MainTowerTransportRequest.NoItem) =>
        NetManager.inst.ExchangePacketWithOwner<MainTowerTransportResponsePacket>(reply => dst(reply.result), new MainTowerTransportRequest(transport_id, item_uid), owner);

    /// <summary>Moves the character to a free position near a point.</summary>
    public static void MapchangeRandomPos(int map_no, Vector3 pos) => GameCommandApi.RequestCommand("mapchange_rpos", map_no, pos.X, pos.Y, pos.Z);
}
