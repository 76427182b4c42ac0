// Requests about the guardians of the player's guild. Guardians are monsters that strengthen the guild's members and defend forts.
public partial class CommonApi
{
    public static TaskHandle GuildGuardianGetInfo(Action<GuardianData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetInfoResponse>(reply => dst(reply.infoS!), new GuildGuardianGetInfoRequest());

    public static TaskHandle GuildGuardianGetFacilityInfo(Action<FacilityData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetFacilityInfoResponse>(reply => dst(reply.infoS!), new GuildGuardianGetFacilityInfoRequest());

    /// <summary>Calls back with the items that members have handed in to summon new guardians.</summary>
    public static TaskHandle GuildGuardianGetDelive(Action<GuardianDeliveData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetDeliveResponse>(reply => dst(reply.infoS!), new GuildGuardianGetDeliveRequest());

    public static TaskHandle GuildGuardianDelive(Action<ServerApiResult> dst, int item_no, int amout, int guardian_no) =>
        Ask<GuildGuardianDeliveResponse>(dst, new GuildGuardianDeliveRequest(item_no, amout, guardian_no));

    /// <summary>Hands in chosen items to summon a guardian.</summary>
    public static TaskHandle GuildGuardianDeliveUID(Action<ServerApiResult> dst, int guardian_no, AmountStackInfo[] items) =>
        Ask<GuildGuardianDeliveUIDResponse>(dst, new GuildGuardianDeliveUIDRequest(guardian_no, items));

    /// <summary>Summons a guardian and calls back with its data.</summary>
    public static TaskHandle GuildGuardianGet(Action<GuardianGetData> dst, int guardian_no) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetResponse>(reply => dst(reply.Info), new GuildGuardianGetRequest(guardian_no));

    public static TaskHandle GuildGuardianLvUp(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianLvUpResponse>(dst, new GuildGuardianLvUpRequest(uid));

    /// <summary>Asks the server whether a guardian can have these total status points. Nothing is changed.</summary>
    public static TaskHandle GuildGuardianStUpConfirm(Action<ServerApiResult, string> dst, long uid, int mhp, int atk, int matk, int def, int mdef, int cri) =>
        NetManager.inst.ExchangePacket<GuildGuardianStUpConfirmResponse>(reply => dst(reply.result, reply.proxy_text ?? ""),
            new GuildGuardianStUpConfirmRequest { uid = uid, mhp = mhp, atk = atk, matk = matk, def = def, mdef = mdef, cri = cri });

    public static TaskHandle GuildGuardianStUp(Action<ServerApiResult> dst, long uid, int mhp, int atk, int matk, int def, int mdef, int cri) =>
        Ask<GuildGuardianStUpResponse>(dst, new GuildGuardianStUpRequest { uid = uid, mhp = mhp, atk = atk, matk = matk, def = def, mdef = mdef, cri = cri });

    /// <summary>Replaces the guild's appointed guardian by another one.</summary>
    public static TaskHandle GuildGuardianChange(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianChangeResponse>(dst, new GuildGuardianChangeRequest(uid));

    /// <summary>Calls back with the appointed guardians of all guilds in the alliance.</summary>
    public static TaskHandle GuildGuardianGetInfoLAllAlli(Action<GuardianData[]> dst) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetInfoLAllAllianceResponse>(reply => dst(reply.infoS!), new GuildGuardianGetInfoLAllAllianceRequest());

    /// <summary>
    /// Calls back with the appointed guardians of an alliance. The local server ignores the number, and sends those of the player's alliance.
    /// </summary>
    public static TaskHandle GuildGuardianGetInfoLAlli(Action<GuardianData[]> dst, int alliance_no) =>
        NetManager.inst.ExchangePacket<GuildGuardianGetInfoLAlliResponse>(reply => dst(reply.infoS!), new GuildGuardianGetInfoLAlliRequest(alliance_no));

    /// <summary>Revives a guardian that was defeated in a fort.</summary>
    public static TaskHandle GuildGuardianRebirth(Action<ServerApiResult> dst, long uid, int obj_id) =>
        Ask<GuildGuardianRebirthResponse>(dst, new GuildGuardianRebirthRequest(uid, obj_id));

    public static TaskHandle GuildGuardianRelease(Action<ServerApiResult> dst, long uid) => Ask<GuildGuardianReleaseResponse>(dst, new GuildGuardianReleaseRequest(uid));

    public static TaskHandle GuildGuardianFacilityUp(Action<ServerApiResult> dst, int[] item_no, int[] amout, int[] type, long[] item_uid) =>
        Ask<GuildGuardianFacilityUpResponse>(dst, new GuildGuardianFacilityUpRequest(item_no.Length, item_no, amout, type, item_uid));
}
