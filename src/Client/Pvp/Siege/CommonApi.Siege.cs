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

    /// <summary>Begins or ends looking for guilds.</summary>
    public static TaskHandle SiegeRecuitFlgOnOff(Action<ServerApiResult> dst) => Ask<SiegeRecuitFlgOnOffResponse>(dst, new SiegeRecuitFlgOnOffRequest());

    /// <summary>Asks an alliance to take in the own guild.</summary>
    public static TaskHandle SiegeSendApp(Action<ServerApiResult> dst, int alliance_no) => Ask<SiegeSendAppResponse>(dst, new SiegeSendAppRequest(alliance_no));

    /// <summary>The guilds that would like to join the own alliance.</summary>
    public static TaskHandle SiegeGetAppList(Action<AllianceData[]> dst) =>
        NetManager.inst.ExchangePacket<SiegeGetAppListResponse>(reply => dst(reply.infoS!), new SiegeGetAppListRequest());

    public static TaskHandle SiegeAnsAppRes(Action<ServerApiResult> dst, int ans, int to_guild_no) =>
        Ask<SiegeAnsAppResResponse>(dst, new SiegeAnsAppResRequest(ans, to_guild_no));

    /// <summary>What became of the own guild's application.</summary>
    public static TaskHandle SiegeRecAppAns(Action<AllianceApp> dst) =>
        NetManager.inst.ExchangePacket<SiegeRecAppAnsResponse>(reply => dst(reply.app), new SiegeRecAppAnsRequest());

    public static TaskHandle SiegeAllianceRelease(Action<ServerApiResult> dst, int guild_no, int alli_no) =>
        Ask<SiegeAllianceReleaseResponse>(dst, new SiegeAllianceReleaseRequest(guild_no, alli_no));

    public static TaskHandle FortInfoListingStart(Action<SiegeFortSimpleInfo[]> dst) =>
        NetManager.inst.ExchangePacket<FortInfoListResponse>(reply => dst(reply.infoS!), new FortInfoListRequest());

    /// <summary>All about the fort in which the player is; none elsewhere.</summary>
    public static TaskHandle FortInfoDetailStart(Action<SiegeFortDetailInfo?> dst) =>
        NetManager.inst.ExchangePacket<FortInfoDetailResponse>(reply => dst(reply.info), new FortInfoDetailRequest());

    /// <summary>Takes what lies in the fort's chest for the player, into the bag or the garage.</summary>
    public static TaskHandle FortGainItemStart(Action<ServerApiResult, MinimumItemInfo[]> dst, bool to_garage) => GameCommandApi.CallCommand(args => dst(args.Result(),
        [.. args.Text(1).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(','))
            .Select(pair => new MinimumItemInfo(0, pair.Int(0), pair.Int(1)))]), "GainFortRewardList", to_garage ? 1 : 0);

    public static TaskHandle FortRepairStart(Action<ServerApiResult> dst, int object_id) => Command(dst, "RepareFortObj", object_id);
}
