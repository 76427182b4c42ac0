public partial class CommonApi
{
    /// <summary>Tells about an alliance; 0 is the one of the own guild.</summary>
    public static TaskHandle SiegeGetAllianceInfo(Action<AllianceData> dst, int alli_no) =>
        NetManager.inst.ExchangePacket<SiegeGetAllianceInfoResponse>(reply => dst(reply.info), new SiegeGetAllianceInfoRequest(alli_no));

    /// <summary>The guilds of an alliance.</summary>
    public static TaskHandle SiegeGetAllianceGuild(Action<AllianceData[]> dst, int alli_no) =>
        NetManager.inst.ExchangePacket<SiegeGetAllianceGuildResponse>(reply => dst(reply.infoS!), new SiegeGetAllianceGuildRequest(alli_no));

    public static TaskHandle SiegeMakeAlliance(Action<ServerApiResult> dst) => Ask<SiegeMakeAllianceResponse>(dst, new SiegeMakeAllianceRequest());

    /// <summary>The alliances that look for guilds.</summary>
    public static TaskHandle SiegeGetCallForJobList(Action<AllianceData[]> dst) =>
        NetManager.inst.ExchangePacket<SiegeGetCallForJobListResponse>(reply => dst(reply.infoS!), new SiegeGetCallForJobListRequest());

    public static TaskHandle SiegeGetCallForJobListFromName(Action<AllianceData[]> dst, string guild_name) =>
        NetManager.inst.ExchangePacket<SiegeGetCallForJobListFromNameResponse>(reply => dst(reply.infoS!), new SiegeGetCallForJobListFromNameRequest(guild_name));

    public static TaskHandle FortInfoListingStart(Action<SiegeFortSimpleInfo[]> dst) =>
        NetManager.inst.ExchangePacket<FortInfoListResponse>(reply => dst(reply.infoS!), new FortInfoListRequest());

    public static TaskHandle FortRepairStart(Action<ServerApiResult> dst, int object_id) => Command(dst, "RepareFortObj", object_id);
}
