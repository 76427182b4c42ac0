// The guardians of the own guild.
public partial class CommonApi
{
    public static TaskHandle GuildGuardianGetInfo(Action<GuardianData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetInfoResponse>(reply => dst(reply.infoS!), new GuildGuardianGetInfoRequest());

    public static TaskHandle GuildGuardianGetFacilityInfo(Action<FacilityData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetFacilityInfoResponse>(reply => dst(reply.infoS!), new GuildGuardianGetFacilityInfoRequest());

    /// <summary>Calls back with what was delivered so far.</summary>
    public static TaskHandle GuildGuardianGetDelive(Action<GuardianDeliveData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetDeliveResponse>(reply => dst(reply.infoS!), new GuildGuardianGetDeliveRequest());

    public static TaskHandle GuildGuardianDelive(Action<ServerApiResult> dst, int item_no, int amout, int guardian_no) =>
        Ask<GuildGuardianDeliveResponse>(dst, new GuildGuardianDeliveRequest(item_no, amout, guardian_no));

    /// <summary>Summons one, and calls back with who came.</summary>
    public static TaskHandle GuildGuardianGet(Action<GuardianGetData> dst, int guardian_no) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetResponse>(reply => dst(reply.Info), new GuildGuardianGetRequest(guardian_no));

    public static TaskHandle GuildGuardianLvUp(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianLvUpResponse>(dst, new GuildGuardianLvUpRequest(uid));

    /// <summary>Asks whether a guardian may have so many points in each value, all in all.</summary>
    public static TaskHandle GuildGuardianStUpConfirm(Action<ServerApiResult, string> dst, long uid, int mhp, int atk, int matk, int def, int mdef, int cri) =>
        NetManager.inst.ExchangePacket<GuildGuardianStUpConfirmResponse>(reply => dst(reply.result, reply.proxy_text ?? ""),
            new GuildGuardianStUpConfirmRequest { uid = uid, mhp = mhp, atk = atk, matk = matk, def = def, mdef = mdef, cri = cri });

    public static TaskHandle GuildGuardianStUp(Action<ServerApiResult> dst, long uid, int mhp, int atk, int matk, int def, int mdef, int cri) =>
        Ask<GuildGuardianStUpResponse>(dst, new GuildGuardianStUpRequest { uid = uid, mhp = mhp, atk = atk, matk = matk, def = def, mdef = mdef, cri = cri });

    /// <summary>Lets one stand for the guild in place of another.</summary>
    public static TaskHandle GuildGuardianChange(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianChangeResponse>(dst, new GuildGuardianChangeRequest(uid));

    /// <summary>Those that the guilds of the own alliance have appointed.</summary>
    public static TaskHandle GuildGuardianGetInfoLAllAlli(Action<GuardianData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetInfoLAllAllianceResponse>(reply => dst(reply.infoS!), new GuildGuardianGetInfoLAllAllianceRequest());

    /// <summary>Calls one back that has fallen in a fort.</summary>
    public static TaskHandle GuildGuardianRebirth(Action<ServerApiResult> dst, long uid, int obj_id) =>
        Ask<GuildGuardianRebirthResponse>(dst, new GuildGuardianRebirthRequest(uid, obj_id));

    public static TaskHandle GuildGuardianRelease(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianReleaseResponse>(dst, new GuildGuardianReleaseRequest(uid));

    public static TaskHandle GuildGuardianFacilityUp(Action<ServerApiResult> dst, int[] item_no, int[] amout, int[] type, long[] item_uid) =>
        Ask<GuildGuardianFacilityUpResponse>(dst, new GuildGuardianFacilityUpRequest(item_no.Length, item_no, amout, type, item_uid));
}
