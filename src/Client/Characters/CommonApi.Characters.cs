public partial class CommonApi
{
    /// <summary>Requests all jobs that the player's own character has had so far.</summary>
    public static TaskHandle GetJobStrageList(Action<JobStrageRespons.JobStrageInfo[]> dst) =>
        NetManager.inst.ExchangePacket<JobStrageRespons>(reply => dst(reply.infoS!), new JobStrageRequest());

    public static TaskHandle ModifyJobStrageInfo(Action<ServerApiResult> dst, int job_no, int master_skillitem_no) =>
        NetManager.inst.ExchangePacket<JobModifyResponse>(reply => dst(reply.result), new JobModifyRequest(job_no, master_skillitem_no));

    /// <summary>Requests the status values of the player's own character.</summary>
    public static TaskHandle GetCharaStatusStart(Action<ChrStatResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new ChrStatRequestPacket());

    public static TaskHandle GetCharaMoneyStart(Action<ChrStatMoneyResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new ChrStatMoneyRequestPacket());

    public static TaskHandle JobChangeStart(Action<JobChangeRespons> dst, int jobId) =>
        NetManager.inst.ExchangePacket(dst, new JobChangeRequest(jobId));

    /// <summary>Unlocks a job for the player's own character.</summary>
    public static TaskHandle LiberationJobStart(Action<ServerApiResult> dst, int job_no) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "LiberationJob", job_no);

    /// <summary>Unlocks a job with a stone, even if the job's other conditions are not met.</summary>
    public static TaskHandle LiberationJobStoneStart(Action<ServerApiResult> dst, int job_no) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "LiberationJob_stone", job_no);

    /// <summary>Gives back the spent status points of a character that still has a low level.</summary>
    public static TaskHandle BeginnerStatusResetStart(Action<ServerApiResult> dst) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "BeginnerStatusReset");

    /// <summary>Changes the job of a character that still has a low level. Calls back with the result and a number from the server.</summary>
    public static TaskHandle BeginnerJobChangeStart(Action<ServerApiResult, int> dst, int job_no) =>
        GameCommandApi.CallCommand(args => dst(args.Result(), args.Int(1)), "BeginnerJobChange", job_no);

    public static TaskHandle RenameSelfStart(Action<ServerApiResult> dst, int player_no, string new_name) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "RenameSelf", player_no, new_name);

    /// <summary>Requests the status values that the player's own character would have after spending more status points.</summary>
    public static TaskHandle CalcChangeStatusStart(
        Action<StatusApplyResponsepPacket.Result, ChrStatResponsePacket> dst, int in_DEX, int in_STR, int in_INT, int in_MEN, int in_VIT) =>
        NetManager.inst.ExchangePacket<ChrStatCalcResponsePacket>(reply => dst(reply.result, reply.status),
            new ChrStatCalcRequestPacket(new(in_DEX, in_STR, in_INT, in_MEN, in_VIT)));

    public static TaskHandle ApplyStatusStart(
        Action<StatusApplyResponsepPacket>? dst, int dexPoint, int strPoint, int intPoint, int menPoint, int vitPoint) =>
        NetManager.inst.ExchangePacket(dst, new StatusApplyRequestPacket(new(dexPoint, strPoint, intPoint, menPoint, vitPoint)));

    /// <summary>Requests the number of characters that the account has deleted today.</summary>
    public static TaskHandle AccountCharacterTodayDeleteCount(Action<AccountDailyCharacterDeleteCountResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new AccountDailyCharacterDeleteCountRequestPacket());

    /// <summary>Asks the server to send how many characters of the account were deleted. The client ignores the response.</summary>
    public static void AccountCharacterDeleteCount() => GameCommandApi.RequestCommand("AccountDeleteCount");

    /// <summary>Gives the player the rewards earned with a former account.</summary>
    public static TaskHandle GetPrelifeBonusStart(Action<ServerApiResult> dst, string old_uid) =>
        GameCommandApi.CallCommand(args => dst(args.Result()), "GetPrelifeBonus", old_uid);

    public static int LoadLastLoginServer(int playerNo, int defaultValue) => Preferences.GetInt(LastServerKey(playerNo), defaultValue);
    public static void SaveLastLoginServer(int playerNo, int serverGroupNo) => Preferences.Set(LastServerKey(playerNo), serverGroupNo);
    public static int LoadLastLoginChannel(int playerNo, int defaultValue) => Preferences.GetInt(LastChannelKey(playerNo), defaultValue);
    public static void SaveLastLoginChannel(int playerNo, int channelNo) => Preferences.Set(LastChannelKey(playerNo), channelNo);

    static string LastServerKey(int playerNo) => $"LastLoginedServer-{CharacterKey.Of(playerNo)}";
    static string LastChannelKey(int playerNo) => $"LastLoginedChannel-{CharacterKey.Of(playerNo)}";
}
