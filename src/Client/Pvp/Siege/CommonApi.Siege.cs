public partial class CommonApi
{
    /// <summary>Requests the data of an alliance; 0 stands for the alliance of the player's guild.</summary>
    public static TaskHandle SiegeGetAllianceInfo(Action<AllianceData> dst, int alli_no) =>
        NetManager.inst.ExchangePacket<SiegeGetAllianceInfoResponse>(reply => dst(reply.info), new SiegeGetAllianceInfoRequest(alli_no));

    /// <summary>Requests the guilds in an alliance.</summary>
    public static TaskHandle SiegeGetAllianceGuild(Action<AllianceData[]> dst, int alli_no) =>
        NetManager.inst.ExchangePacket<SiegeGetAllianceGuildResponse>(reply => dst(reply.infoS!), new SiegeGetAllianceGuildRequest(alli_no));

    public static TaskHandle SiegeMakeAlliance(Action<ServerApiResult> dst) => Ask<SiegeMakeAllianceResponse>(dst, new SiegeMakeAllianceRequest());

    /// <summary>Requests the alliances that accept applications from guilds.</summary>
    public static TaskHandle SiegeGetCallForJobList(Action<AllianceData[]> dst) =>
        NetManager.inst.ExchangePacket<SiegeGetCallForJobListResponse>(reply => dst(reply.infoS!), new SiegeGetCallForJobListRequest());

    public static TaskHandle SiegeGetCallForJobListFromName(Action<AllianceData[]> dst, string guild_name) =>
        NetManager.inst.ExchangePacket<SiegeGetCallForJobListFromNameResponse>(reply => dst(reply.infoS!), new SiegeGetCallForJobListFromNameRequest(guild_name));

    /// <summary>Turns on or off whether the player's alliance accepts applications from guilds.</summary>
    public static TaskHandle SiegeRecuitFlgOnOff(Action<ServerApiResult> dst) => Ask<SiegeRecuitFlgOnOffResponse>(dst, new SiegeRecuitFlgOnOffRequest());

    /// <summary>Sends an application for the player's guild to join an alliance.</summary>
    public static TaskHandle SiegeSendApp(Action<ServerApiResult> dst, int alliance_no) => Ask<SiegeSendAppResponse>(dst, new SiegeSendAppRequest(alliance_no));

    /// <summary>Requests the guilds that have applied to join the player's alliance.</summary>
    public static TaskHandle SiegeGetAppList(Action<AllianceData[]> dst) =>
        NetManager.inst.ExchangePacket<SiegeGetAppListResponse>(reply => dst(reply.infoS!), new SiegeGetAppListRequest());

    public static TaskHandle SiegeAnsAppRes(Action<ServerApiResult> dst, int ans, int to_guild_no) =>
        Ask<SiegeAnsAppResResponse>(dst, new SiegeAnsAppResRequest(ans, to_guild_no));

    /// <summary>Requests the answer to the application of the player's guild.</summary>
    public static TaskHandle SiegeRecAppAns(Action<AllianceApp> dst) =>
        NetManager.inst.ExchangePacket<SiegeRecAppAnsResponse>(reply => dst(reply.app), new SiegeRecAppAnsRequest());

    public static TaskHandle SiegeAllianceRelease(Action<ServerApiResult> dst, int guild_no, int alli_no) =>
        Ask<SiegeAllianceReleaseResponse>(dst, new SiegeAllianceReleaseRequest(guild_no, alli_no));

    public static TaskHandle FortInfoListingStart(Action<SiegeFortSimpleInfo[]> dst) =>
        NetManager.inst.ExchangePacket<FortInfoListResponse>(reply => dst(reply.infoS!), new FortInfoListRequest());

    /// <summary>Requests all data of the fort that the player is in; null if there is none.</summary>
    public static TaskHandle FortInfoDetailStart(Action<SiegeFortDetailInfo?> dst) =>
        NetManager.inst.ExchangePacket<FortInfoDetailResponse>(reply => dst(reply.info), new FortInfoDetailRequest());

    /// <summary>Moves the player's items from the fort's chest to the bag or the storage.</summary>
    public static TaskHandle FortGainItemStart(Action<ServerApiResult, MinimumItemInfo[]> dst, bool to_garage) => GameCommandApi.CallCommand(args => dst(args.Result(),
        [.. args.Text(1).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(','))
            .Select(pair => new MinimumItemInfo(0, pair.Int(0), pair.Int(1)))]), "GainFortRewardList", to_garage ? 1 : 0);

    public static TaskHandle FortRepairStart(Action<ServerApiResult> dst, int object_id) => Command(dst, "RepareFortObj", object_id);
}
